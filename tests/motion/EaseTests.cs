/*
 * Compares eases and keyed curves with values worked out by hand. The table feeds one theory,
 * which also holds every listed ease to 0 at the start and 1 at the end; the second test looks at
 * a curve's slopes and its behaviour outside its keys.
 */
namespace Tests.Motion;

public sealed class EaseTests
{
    /// <summary>
    /// With no overshoot the back ease is a plain cubic: 1 - 0.5³ = 0.875. The curve has flat
    /// slopes: 3 · 0.25² - 2 · 0.25³ = 0.15625.
    /// </summary>
    public static TheoryData<string, Ease, float, float> Known => new()
    {
        { "default", default, 0.5f, 0.75f },
        { "in sine", Ease.InSine, 0.5f, 0.2929f },
        { "out sine", Ease.OutSine, 0.5f, 0.7071f },
        { "in-out cubic", Ease.InOutCubic, 0.25f, 0.0625f },
        { "out expo", Ease.OutExpo, 0.1f, 0.5f },
        { "out bounce, first touch", Ease.OutBounce, 1 / 2.75f, 1 },
        { "out bounce, top of the hop", Ease.OutBounce, 1.5f / 2.75f, 0.75f },
        { "in back", Ease.InBack, 0.5f, -0.0877f },
        { "out back", Ease.OutBack, 0.5f, 1.0877f },
        { "in-out back", Ease.InOutBack, 0.25f, -0.0997f },
        { "no swing", Ease.OutBack with { Overshoot = 0 }, 0.5f, 0.875f },
        { "curve", new Curve(new(0, 0), new(1, 1)), 0.25f, 0.15625f },
    };

    [Theory, MemberData(nameof(Known))]
    public void Each_ease_has_its_way(string _, Ease ease, float t, float value)
    {
        Assert.Equal(value, ease.At(t), 0.0002);
        Assert.Equal(0, ease.At(0), 0.00001);
        Assert.Equal(1, ease.At(1), 0.00001);
    }

    [Fact]
    public void A_curve_passes_its_keys_with_their_slopes_and_holds_outside()
    {
        // The later key comes first, so the curve has to order them by time.
        var curve = new Curve(new(2, 5, In: 1), new(0, 1, Out: 4));
        Assert.Equal((1, 5), (curve.At(-1), curve.At(9)));
        Assert.Equal(4, (curve.At(0.001f) - 1) / 0.001f, 0.02);
        Assert.Equal(1, (5 - curve.At(1.999f)) / 0.001f, 0.02);
        Assert.Equal(0, new Curve().At(1));
        // An infinite slope makes a step: the value stays 1 until the next key.
        Assert.Equal(1, new Curve(new(0, 1, Out: float.PositiveInfinity), new(1, 2)).At(0.9f));
    }
}
