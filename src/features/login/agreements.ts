/** Topic of the help table that holds the agreement and the privacy policy, and the rows of the two. */
export const AGREEMENTS = '用户协议与隐私政策';
export const USER_AGREEMENT = 901;
export const PRIVACY_POLICY = 902;
