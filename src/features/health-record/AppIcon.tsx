import { type AppIconName, AppIcons } from './AppIcons';

interface Props {
  name: AppIconName;
  color: string;
  size?: number;
}

/** An icon of the health record. */
export function AppIcon({ name, color, size = 24 }: Props) {
  const Icon = AppIcons[name];
  return <Icon color={color} size={size} />;
}
