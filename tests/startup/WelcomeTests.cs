using Wendlow;

namespace Tests.Startup;

/// What a player may meet before the home screen.
public sealed class WelcomeTests : WholeGame
{
    static bool FilmPlays => Scene.First<OlvixVideoPlayerPro>() is { IsPlaying: true };

    [Fact]
    public void A_newcomer_sees_the_film_once_and_may_skip_it()
    {
        Begin();
        Loop.StepUntil(() => FilmPlays);
        Player.Wait(3);
        Assert.True(FilmPlays && AudioManager.Instance.AnyAudioInGroupPlaying(AudioConfigList.Music));
        Player.Tap(Vector2.Zero);
        Loop.StepUntil(() => !FilmPlays && !AudioManager.Instance.AnyAudioInGroupPlaying(AudioConfigList.Music), limit: 1);
        Player.WaitFor("Roll");

        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.EndsWith("/wdlo/WDLO_540_Compressed.mp4", Assert.Single(Reported(), it => it.Name == "Intro_Video_Loaded")["URL"]);
    }

    [Fact]
    public void After_a_deletion_no_account_is_made_until_she_wants_one()
    {
        var calls = 0;
        Preferences.Device.Set(GameEntryPointInjector.AccountDeletedKey, 1);
        Loop.Logged += line => calls += line.Text.StartsWith("Wendlow Player ID") ? 1 : 0;
        Begin();
        Player.WaitFor("Account deleted");
        Player.Strike(Key.Escape);
        Player.Wait(2);
        Assert.Equal(0, calls);

        Player.Tap("Begin a new journey");
        Loop.StepUntil(() => calls == 1);
        Assert.False(Preferences.Device.Has(GameEntryPointInjector.AccountDeletedKey));
    }
}
