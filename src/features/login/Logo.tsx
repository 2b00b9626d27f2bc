import { Image, Outlined } from '../../ui/kit';

interface LogoProps {
  name?: string;
  image: string;
  y: number;
}

/** The game's name, as every edition shows it. */
export const Logo = ({ image, ...props }: LogoProps) => (
  <Image image={image} bundle="resources-startSpine" x={0} {...props}>
    <Outlined literal="VEL DORN" size={48} color="light" y={-82} />
  </Image>
);
