/*
 * Gathers texts that animate, stack several layers or count time. Small helpers configure the
 * labels and timers: Layered stacks one text in three layers, Golden gilds a label, and Until,
 * Since and Sentence turn a time span into a moment for a timer. Those moments are reckoned from
 * OlvixApi.AssumedBackendTime when the page is built, so the countdowns start afresh whenever it
 * is built again.
 */
namespace Gallery.Samples;

/// Texts that move or change by themselves.
static class MovingTextSamples
{
    /// <summary>
    /// The titles range from a single character to a long German phrase, the two extremes for
    /// laying letters along an arc.
    /// </summary>
    public static Node2D ArchedTitles() => new Column(Gaps.L)
    {
        Anchor = Anchor.Center,
        Width = 1000,
        Children =
        [
            new BigHeaderText("City completed!") { Autoplay = true, Height = 200 },
            new BigHeaderText("Rome") { Autoplay = true, AppearStyle = AnimatedTMPTextArcAppearStyle.CenterOut, Height = 160 },
            new BigHeaderText("!") { Autoplay = true, Height = 160 },
            new AnimatedTMPTextArc { Text = "Herzlichen Glückwunsch zum Abschluss", Style = Fonts.Title.On(Hues.Event), Autoplay = true,
                AppearStyle = AnimatedTMPTextArcAppearStyle.LeftToRight, Height = 160 },
        ],
    };

    public static Node2D HeadersAndGold()
    {
        // The golden look is applied by a call, so this header is made before the tree that holds
        // it.
        var golden = new BigHeaderText("Duplicate", 90) { Height = 130 };
        golden.SetGraphics(BigHeaderText.Golden);
        return new Column(Gaps.L)
        {
            Anchor = Anchor.Center,
            Width = 940,
            Children =
            [
                new BigHeaderText("New card") { Height = 150 },
                golden,
                Layered("Spring <color=#FFC23D>sale</color>"),
                new Card { Children = [Golden("Maximiliana Featherstonehaugh", Fonts.Body), Golden("Ada", Fonts.Label),
                    new Label { Text = "Chidi", Style = Fonts.Body }] },
                Golden("Świętosława", Fonts.Heading.On(Hues.Info)),
            ],
        };
    }

    /// <summary>
    /// The spans fall into different units: 77 hours are 3 days and 5 hours, 90 minutes pass the
    /// hour, and 65 seconds drop below a minute while one watches. Zero gives a timer whose end is
    /// already reached.
    /// </summary>
    public static Node2D Countdowns() => new Card(Gaps.M)
    {
        Anchor = Anchor.Center,
        Width = 900,
        Children =
        [
            new Row(Gaps.S) { Children = [Until(TimeSpan.FromHours(77)), Until(TimeSpan.FromMinutes(90)), Until(TimeSpan.FromSeconds(65)),
                Until(TimeSpan.Zero)] },
            new Row(Gaps.S) { Children = [Since(TimeSpan.FromSeconds(20)), Since(TimeSpan.FromMinutes(125)), Since(TimeSpan.FromDays(400))] },
            Sentence(TimeSpan.FromSeconds(70)),
        ],
    };

    static MultiLayeredTMPText Layered(string text)
    {
        // A rim of 0 passes null instead of a rim colour, so the first layer is bare letters. The
        // other two have wider rims and are shifted further, by 2 and 6, which makes them show
        // around and beside it.
        Label Layer(float rim, float drop) => new()
        {
            Style = Fonts.Title.At(110).In(Hues.Ink, rim > 0 ? Hues.Ink : null) with { RimWidth = rim, RimDrop = 0 },
            Align = Align.Center,
            Shift = new(0, -drop),
        };
        var layered = new MultiLayeredTMPText(Layer(0, 0), Layer(0.14f, 2), Layer(0.26f, 6)) { Text = text };
        // The entries follow the order of the layers above: a gradient for the bare letters, a
        // colour for the middle layer, and data without a set colour for the last. Adding a layer
        // calls for an entry here too.
        layered.SetTextsData(new(
        [
            new(new MultiLayeredTMPTextColorGradientData { Gradient = new(SKColors.White, Hues.Mythic.Pale(0.5f)) }),
            new(new MultiLayeredTMPTextColorData { Color = Hues.Event }),
            new(new MultiLayeredTMPTextColorData()),
        ]));
        return layered;
    }

    static VistrelTimer Sentence(TimeSpan left)
    {
        var timer = new VistrelTimer { Style = Fonts.Body };
        // The timer takes a moment, not a duration: 70 seconds left means the assumed backend time
        // plus 70 seconds.
        timer.Init(OlvixApi.AssumedBackendTime + left);
        return timer;
    }

    static Label Golden(string name, TextStyle style)
    {
        var label = new Label { Text = name, Style = style };
        label.MakeGolden();
        return label;
    }

    static Chip Until(TimeSpan left)
    {
        // The timer's text goes where {0} stands, after the clock.
        var timer = new TimerText { I2Term = "⏰ {0}" };
        timer.Init(OlvixApi.AssumedBackendTime + left);
        return new(timer) { Tone = Hues.Night };
    }

    /// <summary>
    /// Counts upwards from a moment in the past, so the span is subtracted here where Until adds
    /// it.
    /// </summary>
    static TimerText Since(TimeSpan ago)
    {
        var timer = new TimerText { MeasureTimeSince = true, Style = Fonts.Small };
        timer.Init(OlvixApi.AssumedBackendTime - ago);
        return timer;
    }
}
