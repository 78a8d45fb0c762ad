/*
 * Feeds single samples to Limiter.Limit: 0.5 and -0.6 come back unchanged, while -3 must land
 * between -0.8 and -0.79.
 */
namespace Tests;

public sealed class LimiterTests
{
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f)]
    [InlineData(-0.6f, -0.6f, -0.6f)]
    [InlineData(0.7f, 0.68f, 0.7f)]
    [InlineData(-3, -0.8f, -0.79f)]
    public void What_is_too_loud_is_rounded_off_and_all_else_stays(float sample, float least, float most) =>
        Assert.InRange(Limiter.Limit(sample), least, most);
}
