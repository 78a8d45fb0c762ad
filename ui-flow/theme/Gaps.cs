namespace Vistrel;

public static class Gaps
{
    public const float XS = 8, S = 16, M = 24, L = 40;
}
