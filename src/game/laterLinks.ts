/** The page names what is large, and leaves the line to the script until that is here. */
for (const link of document.querySelectorAll<HTMLLinkElement>('link[rel=later]')) link.rel = 'preload';
