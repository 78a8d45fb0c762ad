/*
 * Plays the clips of a flight, shows the greeting's subtitles and hands the music over to the
 * destination. Announce starts the voice, the subtitles and a delayed landing sound for the first
 * arrival; on other flights the timeline plays the landing sound itself. StopWorldMapSfx silences
 * both kinds.
 */
namespace Wendlow;

/// What is heard on a flight, and the words under the greeting.
partial class WorldMapView
{
    const string LiftOff = "AirPlaneLiftOff", Flight = "AirPlaneFlight", Landing = "AirPlaneLanding";

    readonly Label _subtitleText = new()
    {
        Style = Fonts.Title.At(84).In(SKColors.White, Hues.Ink),
        Align = Align.Center,
        Wrap = true,
        Anchor = Anchor.Bottom,
        Width = 960,
        Alpha = 0,
    };
    readonly BoolStateChanger _subtitleStateChanger, _subtitlePositionStateChanger;
    string? _activeAnnouncementAudioName;
    Tween? _landingSfxDelayTween;

    public async Task SubtitleTask(CancellationToken token)
    {
        // "A|B" gives two lines, shown one after the other. Without a bar the second is empty but
        // still takes its 2.5 s, and anything after a second bar is not shown.
        var lines = Terms.Get("IntroSubtitle").Split('|');
        _subtitleStateChanger.SetState(false);
        await Game.Seconds(0.5f, token);
        await Say(lines[0], second: false);
        await Game.Seconds(0.3f, token);
        await Say(lines.ElementAtOrDefault(1) ?? "", second: true);

        async Task Say(string line, bool second)
        {
            _subtitlePositionStateChanger.SetState(second);
            _subtitleText.Text = line;
            _subtitleStateChanger.SetStateAnimated(true, this);
            await Game.Seconds(2.5f, token);
            _subtitleStateChanger.SetStateAnimated(false, this);
        }
    }

    public void StopWorldMapSfx()
    {
        // The waiting tween goes first, even without an audio manager, or it could still start the
        // landing sound later.
        _landingSfxDelayTween?.Stop();
        _landingSfxDelayTween = null;
        if (!AudioManager.IsCreated)
            return;
        foreach (var sound in (string?[])[LiftOff, Flight, Landing, _activeAnnouncementAudioName])
            AudioManager.Instance.StopAudioClip(sound);
        _activeAnnouncementAudioName = null;
    }

    /// Each language may have a recording of its own.
    void Announce(float landingAfter)
    {
        // Kept so that StopWorldMapSfx names the very clip that was started here.
        _activeAnnouncementAudioName = Terms.Get("WelcomeAnnouncementAudioName");
        AudioManager.Instance.PlayAudioClip(_activeAnnouncementAudioName);
        Run(SubtitleTask);
        _landingSfxDelayTween?.Stop();
        // A tween of no length serves as a timer, and the field lets it be called off.
        _landingSfxDelayTween = new(this, 0, 1, 0, _ => AudioManager.Instance.PlayAudioClip(Landing), delay: landingAfter, clock: Clock.Real);
    }

    void ChangeMusic(WorldMapLocation destination)
    {
        AudioManager.Instance.StopAudioInGroup(AudioConfigList.Music, fadeTime: 1);
        BoardViewController?.StartCityAudio(destination.CityConfig);
        WorldMapCamera.SetMusicPosition(destination.WorldPosition, active: true);
    }
}
