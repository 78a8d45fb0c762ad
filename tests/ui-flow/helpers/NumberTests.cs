/*
 * Checks helpers that write numbers as texts, read texts and colours, and round, scale or turn
 * values. The tests hand fixed inputs to static and extension methods and compare what comes back,
 * to a few decimals where float arithmetic may miss the exact value. The class has no fields, so
 * the tests can run in any order; the one about languages sets up a game loop before it chooses
 * its language.
 */
using System.Globalization;
using static Vistrel.MathUtils;

namespace Tests.UiFlow;

public sealed class NumberTests
{
    /// <summary>
    /// The short form starts at 10,000 either side of zero. Thousands keep one decimal and millions
    /// two, with halves going away from zero: 12350 is 12.35 and becomes 12.4K. The unit is chosen
    /// before rounding, so 999950 stays in thousands and reads 1000K, not 1M. Millions are the
    /// largest unit, even for int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(9999, "9,999")]
    [InlineData(-9999, "-9,999")]
    [InlineData(10000, "10K")]
    [InlineData(12345, "12.3K")]
    [InlineData(12350, "12.4K")]
    [InlineData(99999, "100K")]
    [InlineData(999949, "999.9K")]
    [InlineData(999950, "1000K")]
    [InlineData(1000000, "1M")]
    [InlineData(1234567, "1.23M")]
    [InlineData(1005000, "1.01M")]
    [InlineData(-15000, "-15K")]
    [InlineData(int.MaxValue, "2147.48M")]
    [InlineData(int.MinValue, "-2147.48M")]
    public void Large_numbers_have_a_short_form(int number, string text) => Assert.Equal(text, number.GetPrettyNumber(formatThousands: true));

    [Fact]
    public void Numbers_are_grouped_as_the_culture_asked_for_does()
    {
        Assert.Equal("0K", 0.FormatNumber(0));
        // The brackets matter: without them the minus would apply to the returned text, which does
        // not compile.
        Assert.Equal("-1,234", (-1234).GetPrettyNumber());
        Assert.Equal("1,234,567", 1234567.GetPrettyNumber(CultureInfo.InvariantCulture));
        Assert.Equal("1.234.567", 1234567.GetPrettyNumber("de-DE"));
        Assert.Equal("1.234.567", 1234567L.GetPrettyNumber("de-DE"));
        Assert.Equal("12,345,678,901", 12345678901L.GetPrettyNumber());
        Assert.Throws<CultureNotFoundException>(() => 1.GetPrettyNumber("nowhere"));
    }

    [Theory]
    [InlineData("en", "250/1,000", "50%")]
    [InlineData("de", "250/1.000", "50 %")]
    public void Counts_and_shares_follow_the_language(string language, string count, string share)
    {
        using var loop = new GameLoop();
        Terms.Use(language);
        Assert.Equal(count, 250.OutOf(1000));
        Assert.Equal(share, 50.GetPercentage());
    }

    /// <summary>
    /// A tag runs from &lt; to &gt; within one line, and only the tag goes, not the text between
    /// two tags. A lone &lt; stays, as does a pair with a line break inside.
    /// </summary>
    [Theory]
    [InlineData("a<b>c</b>d", "acd")]
    [InlineData("x < y", "x < y")]
    [InlineData("<size=80%>+</size>5", "+5")]
    [InlineData("<b\n>", "<b\n>")]
    public void Tags_can_be_taken_out(string text, string plain) => Assert.Equal(plain, text.TextWithoutTags());

    /// <summary>
    /// The prefix # or 0x is optional. A fourth pair of digits is the alpha, so CC gives 204;
    /// without a whole pair, as with the single C of the seven-digit text, alpha is 255.
    /// </summary>
    [Theory]
    [InlineData("#FF8800", 255, 136, 0, 255)]
    [InlineData("ff8800", 255, 136, 0, 255)]
    [InlineData("0xFF8800CC", 255, 136, 0, 204)]
    [InlineData("#FF880080", 255, 136, 0, 128)]
    [InlineData("#FF8800C", 255, 136, 0, 255)]
    public void Colours_are_read_from_texts(string text, byte red, byte green, byte blue, byte alpha) =>
        Assert.Equal(new SKColor(red, green, blue, alpha), ColorExtension.HexToColor(text));

    /// <summary>
    /// Four digits leave no pair for blue, while ZZ is there but is not hexadecimal. Assert.Throws
    /// wants exactly the given type, so a derived exception would fail too.
    /// </summary>
    [Theory]
    [InlineData("#FF88", typeof(ArgumentOutOfRangeException))]
    [InlineData("#FF88ZZ", typeof(FormatException))]
    public void What_is_no_colour_is_an_error(string text, Type error) => Assert.Throws(error, () => ColorExtension.HexToColor(text));

    /// <summary>
    /// The three rules differ at halves: 2.5 goes to 2, 2 and 3, while 2.6 goes to 3 with each of
    /// them.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 2, 2, 3)]
    [InlineData(3.5f, 4, 3, 4)]
    [InlineData(2.6f, 3, 3, 3)]
    [InlineData(-2.3f, -2, -3, -3)] // Below zero only the even rule rounds to the nearest number.
    public void Halves_go_where_they_are_told(float value, int even, int floor, int ceil)
    {
        Assert.Equal(even, RoundInt(value, RoundMidBehavior.EvenBased));
        Assert.Equal(floor, RoundInt(value, RoundMidBehavior.AlwaysFloor));
        Assert.Equal(ceil, RoundInt(value, RoundMidBehavior.AlwaysCeil));
        // 1.25 is exact as a float and so a true half; without a rule given, it goes to the even
        // digit 2.
        Assert.Equal(1.2f, Round(1.25f, 1));
    }

    /// <summary>
    /// Angles grow counter-clockwise: left is 90 and right is 270. Starting from (1, 1, 1) shows
    /// that the difference of the points counts, not their place.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(-1, 0, 90)]
    [InlineData(0, -1, 180)]
    [InlineData(1, 0, 270)]
    public void Directions_count_from_straight_up(float x, float y, float angle) =>
        Assert.Equal(angle, Calculate360Angle(Vector3.One, Vector3.One + new Vector3(x, y, 0)), 3);

    /// <summary>
    /// For a box of 100 by 100, a picture of 200 by 100 is halved to fit inside but keeps its size
    /// to cover it. With forceContain the result is the covering size. Small pictures are enlarged
    /// in both cases.
    /// </summary>
    [Theory]
    [InlineData(200, 100, 100, 50, 200, 100)]
    [InlineData(100, 200, 50, 100, 100, 200)]
    [InlineData(30, 30, 100, 100, 100, 100)]
    public void Pictures_fit_into_a_box_or_cover_it(float width, float height, float insideX, float insideY, float coverX, float coverY)
    {
        Assert.Equal(new Vector2(insideX, insideY), GetAspectratioSize(width, height, 100, 100));
        Assert.Equal(new Vector2(coverX, coverY), GetAspectratioSize(width, height, 100, 100, forceContain: true));
    }

    [Fact]
    public void Ranges_and_remainders_keep_their_limits()
    {
        // Unlike the % operator, which gives -1 for -1 % 7, Mod stays between 0 and 6 here.
        Assert.Equal((6, 1), (Mod(-1, 7), Mod(8, 7)));
        // 15 lies halfway from 10 to 20 and so maps to 0.5. 25 maps to 1.5, which only clamping
        // cuts to 1.
        Assert.Equal(0.5f, RangeTransformation(15, 10, 20, 0, 1, clamped: true));
        Assert.Equal(1, RangeTransformation(25, 10, 20, 0, 1, clamped: true));
        Assert.Equal(1.5f, RangeTransformation(25, 10, 20, 0, 1));
        // The point at 45 degrees on the unit circle lands in the corner of the square.
        ConvertCoordinatesCircleToSquare(MathF.Sqrt(0.5f), -MathF.Sqrt(0.5f), out var x, out var y);
        Assert.Equal((1, -1), (MathF.Round(x, 2), MathF.Round(y, 2)));
        // Among whole numbers zero counts as positive, among others it has a sign of its own.
        Assert.True(HaveSameSign(0, 1));
        Assert.False(HaveSameSign(0f, 1f));
    }

    [Fact]
    public void Points_turn_counter_clockwise_round_others()
    {
        // The pivot is (1, 1, 0), so the point lies one to its right; a quarter turn about Z puts
        // it one above, at (1, 2, 0).
        var turned = new Vector3(2, 1, 0).RotatePointAroundPivot(Vector3.UnitX + Vector3.UnitY, new Vector3(0, 0, 90));
        Assert.Equal(new Vector3(1, 2, 0), new Vector3(MathF.Round(turned.X, 4), MathF.Round(turned.Y, 4), turned.Z));
    }
}
