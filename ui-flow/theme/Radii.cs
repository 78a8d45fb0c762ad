namespace Vistrel;

public static class Radii
{
    public const float Cell = 28, Card = 36, Popup = 56;
}
