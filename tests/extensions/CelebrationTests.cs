/*
 * Checks the confetti show and its big header in game time, which the tests move on through
 * Player.Wait and StepUntil before they read particles, sounds or letters. The loop is the first
 * field and fields are set in order, so it exists before the show joins the scene.
 */
namespace Tests.Extensions;

public sealed class CelebrationTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly CompletedExplosions _show = Scene.Current.Add(new CompletedExplosions());

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(true, false, 6)]
    [InlineData(false, true, 7)]
    public void The_show_begins_at_once_and_takes_a_second(bool fanfare, bool money, int bursts)
    {
        AudioManager.Instance.Init(new([]));
        var show = _show.PlayConfetti(fanfare, 0, money);
        Assert.Equal((1, true), (Bursting(), AudioManager.Instance.AudioIsPlaying("Bang")));
        // By 0.7 seconds the later bursts play too: six with the fanfare, seven with money and no
        // fanfare.
        new Player(_loop).Wait(0.7f);
        Assert.Equal((bursts, fanfare), (Bursting(), AudioManager.Instance.AudioIsPlaying("Fanfare")));
        _loop.StepUntil(() => show.IsCompleted);
        Assert.Equal(1, Game.Time, 0.05);
    }

    [Fact]
    public void A_header_that_is_wanted_again_while_it_leaves_stays()
    {
        var header = _show.Find<BigHeaderText>()!;
        _show.SetAndAnimateText("Raid won");
        _show.HideText();
        // Short enough that the header is still leaving when the new text comes; the end of that
        // motion must not hide it.
        new Player(_loop).Wait(0.1f);
        _show.SetAndAnimateText("Off we go");
        new Player(_loop).Wait(1);
        Assert.Equal(("Off we go", true, Vector2.One), (header.Text, header.Shown, header.Scale));
        _show.HideText();
        _show.HideText();
        new Player(_loop).Wait(0.4f);
        Assert.False(header.Shown);
    }

    [Fact]
    public void A_second_header_reads_its_tags_and_has_no_letter_up_before_its_first_step()
    {
        _show.SetAndAnimateText("Raid");
        _show.SetAndAnimateText("<b>Won</b>");
        // Three glyphs, since the tags make none, and all at scale 0 although the header before
        // them was replaced.
        Assert.Equal([0, 0, 0], _show.Find<BigHeaderText>()!.Glyphs.Select(glyph => glyph.Scale));
    }

    int Bursting() => _show.FindAll<Particles>().Count(burst => burst.Playing);
}
