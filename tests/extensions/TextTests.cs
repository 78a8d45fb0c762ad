/*
 * Checks texts that change with time: countdowns, titles whose letters move, golden names, layered
 * texts and counting numbers. Timers are measured against AssumedBackendTime and everything else
 * against the loop, which Player.Wait moves on. Many tests interrupt a motion or use a label
 * again, since what is left of the first use must not show in the second. Times such as 90.5
 * minutes keep half a minute in reserve, so the moments a test takes do not change the text.
 */
namespace Tests.Extensions;

public sealed class TextTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;

    public TextTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_countdown_says_nothing_before_it_has_a_target_and_tells_each_end_once()
    {
        var ends = 0;
        var timer = Scene.Current.Add(new TimerText { OnFinished = () => ends++ });
        _player.Wait(1);
        Assert.Equal(("", 0), (timer.Text, ends));
        // A target in the past ends the countdown, and the two seconds after it must not tell the
        // end again.
        timer.Init(OlvixApi.AssumedBackendTime.AddSeconds(-1));
        _player.Wait(2);
        Assert.Equal(("Finished", 1), (timer.Text, ends));
        timer.Init(OlvixApi.AssumedBackendTime.AddMinutes(90.5));
        Assert.Equal("1h 30m", timer.Text);
        // Init tells an end by itself, without a step of the loop: once for a target that is now,
        // and once more for the next that has passed.
        timer.Init(OlvixApi.AssumedBackendTime);
        Assert.Equal(2, ends);
        timer.Init(OlvixApi.AssumedBackendTime.AddSeconds(-1));
        Assert.Equal(3, ends);
    }

    [Fact]
    public void A_row_that_is_used_again_does_not_end_the_time_of_the_one_before()
    {
        var ends = 0;
        var timer = Scene.Current.Add(new TimerText { OnFinished = () => ends++ });
        timer.Init(OlvixApi.AssumedBackendTime.AddMilliseconds(20));
        timer.Active = false;
        // Real time has to pass here, not loop time: the 20 milliseconds run out while the row is
        // inactive.
        Thread.Sleep(30);
        timer.Active = true;
        // No step lies between waking the row and its new target, so the end of the old one must
        // stay untold.
        timer.Init(OlvixApi.AssumedBackendTime.AddMinutes(5));
        _player.Wait(1);
        Assert.Equal(0, ends);
    }

    /// <summary>
    /// An empty term gives the time alone. At the end the term is dropped, as in "Finished", unless
    /// ShowTermOnFinished keeps it, as in "Sale: Finished".
    /// </summary>
    [Theory]
    [InlineData("", false, 90.5, "1h 30m")]
    [InlineData("Ends in {0}!", false, 90.5, "Ends in 1h 30m!")]
    [InlineData("Ends in {0}!", false, -1, "Finished")]
    [InlineData("Sale: {0}", true, -1, "Sale: Finished")]
    public void A_text_may_stand_around_the_time(string term, bool alsoAtTheEnd, double minutes, string text)
    {
        var timer = new TimerText { I2Term = term, ShowTermOnFinished = alsoAtTheEnd };
        // The timer is in no scene here; Init alone has to write the text.
        timer.Init(OlvixApi.AssumedBackendTime.AddMinutes(minutes));
        Assert.Equal(text, timer.Text);
    }

    /// <summary>
    /// The moment lies in the past, as the minus below shows. Half a minute is still "Recently",
    /// and 125.5 minutes are 2 hours and 5 whole minutes.
    /// </summary>
    [Theory]
    [InlineData("", 0.5, "Recently")]
    [InlineData("", 125.5, "2h 5m")]
    [InlineData("{0} ago", 5.5, "5m ago")]
    public void The_time_since_a_moment_grows(string term, double minutes, string text)
    {
        var timer = new TimerText { I2Term = term, MeasureTimeSince = true };
        timer.Init(OlvixApi.AssumedBackendTime.AddMinutes(-minutes));
        Assert.Equal(text, timer.Text);
    }

    [Fact]
    public void The_letters_of_a_title_come_one_by_one_and_end_on_an_arch()
    {
        var title = Scene.Current.Add(new AnimatedTMPTextArc
        {
            Text = "ABCDE\nABC",
            Style = Fonts.Title,
            Wrap = true,
            AppearStyle = AnimatedTMPTextArcAppearStyle.LeftToRight
        });
        title.Animate(1);
        // Early in the motion the first letter has begun to grow and the fifth has not.
        _player.Wait(0.3f);
        Assert.True(title.Glyphs[0].Scale > 0);
        Assert.Equal(0, title.Glyphs[4].Scale);
        _player.Wait(2);
        // Leaves out the line break, which has a glyph but is not visible.
        var letters = title.Glyphs.Where(glyph => glyph.Visible).ToArray();
        // Each line bends around its own middle, 5 degrees a letter: five letters run from 10 to
        // -10, three from 5 to -5.
        Assert.Equal([10, 5, 0, -5, -10, 5, 0, -5], letters.Select(letter => MathF.Round(letter.Angle)));
        Assert.All(letters, letter => Assert.Equal(1, letter.Scale));
        Assert.True(letters[2].Offset.Y > letters[1].Offset.Y && letters[1].Offset.Y > letters[0].Offset.Y);
    }

    /// <summary>
    /// The new text comes 0.2 seconds into a motion of 0.6. It has no letters, fewer or more than
    /// "Rome", so anything kept for each letter has to follow the new length.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("!")]
    [InlineData("New and longer")]
    public void A_title_bears_any_text_also_in_the_middle_of_its_motion(string text)
    {
        var title = Scene.Current.Add(new BigHeaderText("Rome"));
        title.Animate(0.6f);
        _player.Wait(0.2f);
        title.Text = text;
        _player.Wait(1.5f);
        // A lone letter leaves its line no width to divide by, and a division by zero would show
        // here as an offset that is not finite.
        Assert.All(title.Glyphs.Where(glyph => glyph.Visible), glyph => Assert.Equal((1, true), (glyph.Scale, float.IsFinite(glyph.Offset.Y))));
        title.AnimateHide(0.2f);
        _player.Wait(1);
        Assert.All(title.Glyphs.Where(glyph => glyph.Visible), glyph => Assert.Equal(0, glyph.Scale));
    }

    [Fact]
    public void Gold_belongs_to_a_name_and_not_to_the_row_that_shows_it()
    {
        var name = Scene.Current.Add(new Label { Text = "Ada", Style = Fonts.Body });
        name.MakeGolden();
        _player.Wait(0.5f);
        Assert.NotNull(name.Glyphs[0].Color);
        // Hiding the row takes the gold away and gives back the style and the colour from before
        // it.
        name.Active = false;
        name.Active = true;
        Assert.Equal((Fonts.Body, null), (name.Style, name.Color));

        name.Color = Hues.Alert;
        name.MakeGolden();
        _player.Wait(0.1f);
        name.Text = "Chidi";
        // The colour set last wins: the end of the gold must bring back neither the gold nor the
        // Alert from before it.
        name.Color = Hues.Info;
        _loop.Step();
        Assert.Equal((Fonts.Body, Hues.Info), (name.Style, name.Color));
        Assert.All(name.Glyphs, glyph => Assert.Null(glyph.Color));

        // The range runs from 1 up to but not including 3, so the second and third letters of
        // "Chidi" turn golden.
        name.MakeGolden(TextMaterial.Golden, 1, 3);
        _loop.Step();
        Assert.Equal([false, true, true, false, false], name.Glyphs.Select(glyph => glyph.Color != null));
        name.ResetGold();
        Assert.All(name.Glyphs, glyph => Assert.Null(glyph.Color));
    }

    /// <summary>
    /// The identifier marks the place of the time within the term. If it is empty, the time follows
    /// after a space: "Left:" becomes "Left: 1h 30m". A target that has passed, with no closing
    /// term, gives "0".
    /// </summary>
    [Theory]
    [InlineData("Ends in {0}", "{0}", 90.5, "Ends in 1h 30m")]
    [InlineData("Left:", "", 90.5, "Left: 1h 30m")]
    [InlineData("", "{0}", 90.5, "1h 30m")]
    [InlineData("Ends in {0}", "{0}", -1, "0")]
    public void A_timer_says_its_time_in_a_sentence(string term, string place, double minutes, string text)
    {
        var timer = Scene.Current.Add(new VistrelTimer { TimerTerm = term, TimerTermIdentifier = place, TimerCompleteTerm = "" });
        timer.Init(OlvixApi.AssumedBackendTime.AddMinutes(minutes));
        Assert.Equal(text, timer.Text);
    }

    [Fact]
    public void Only_the_top_layer_of_a_text_follows_colour_tags()
    {
        const string Title = "<color=#ff0000>Big</color> <b>sale</b>";
        Label[] layers = [new(), new(), new() { Style = Fonts.Small }];
        var text = new MultiLayeredTMPText(layers);
        text.SetText(Title);
        // The text is held back until the layers get their data.
        Assert.Equal("", layers[0].Text);
        // Two entries for three layers: the second layer takes the Event colour, and the third,
        // without an entry, keeps its small style.
        text.SetTextsData(new([new(null), new(new MultiLayeredTMPTextColorData { Color = Hues.Event })]));
        // Lower layers lose the colour tags, which would beat their own colour, but keep the bold
        // ones, so the letters keep their widths and lie on each other.
        Assert.Equal([Title, "Big <b>sale</b>", "Big <b>sale</b>"], layers.Select(layer => layer.Text));
        Assert.Equal((Hues.Event, Fonts.Small), (layers[1].Style.Color, layers[2].Style));
    }

    [Fact]
    public void A_text_is_typed_over_and_its_copy_follows()
    {
        var text = Scene.Current.Add(new Label { Text = "Good morning", Style = Fonts.Title });
        var copy = Scene.Current.Add(new Label());
        copy.Add(new CopyTextListener { TextToCopy = text, CurrentText = copy });
        text.AnimateTextChange("Hello");
        _player.Wait(1);
        // The copy takes the size along with the words, and the typed text is back at its normal
        // scale.
        Assert.Equal(("Hello", Fonts.Title.Size, Vector2.One), (copy.Text, copy.Style.Size, text.Scale));
    }

    [Fact]
    public void Ten_quick_changes_of_a_number_leave_its_size_alone_and_tell_everybody()
    {
        var told = 0;
        var score = Scene.Current.Add(new Label { Scale = new(1.5f) });
        for (var i = 0; i < 10; i++)
        {
            score.AnimateTextNumberChange("<x> points", "<x>", i * 1000, i * 1000 + 1000, () => told++);
            _player.Wait(0.1f);
        }
        // Each call ends the one before it and tells its caller, so nine are done while the tenth
        // still runs.
        Assert.Equal(9, told);
        _player.Wait(3);
        // The scale must come back to 1.5. A change that took the scale of a running motion as its
        // base would let it drift over ten calls.
        Assert.Equal(("10,000 points", new(1.5f), 10), (score.Text, score.Scale, told));
    }
}
