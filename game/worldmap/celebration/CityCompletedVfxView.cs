/*
 * Builds the card once and animates it with a single clip, which also calls the sounds, so picture
 * and sound share one clock. `Init` has to come before `Animate`: it loads the pictures, writes
 * the names and puts the stage into the clip's opening pose. `Animate` starts the clip and then
 * counts its own seconds for the pillars, the confetti and the curved text, so a change to the
 * clip's times has to be matched there.
 */
namespace Wendlow;

/// A postcard of the city that the player has completed: its bar runs full, it bursts, and confetti comes down.
public sealed class CityCompletedVfxView : AnimationView
{
    readonly BackgroundImageCache _backgroundImageCache = new(cacheLocally: true);
    readonly LoadingBackgroundImage _loadingBackgroundImage = new() { Solid = false, Fit = Fit.Cover };
    readonly LoadingBackgroundImage _loadingFlagImage = new() { Free = true, DieCut = true, Anchor = Anchor.TopRight, Offset = new(30), Size = new(180) };
    readonly BigHeaderText _bigHeaderText = new(size: 140) { Height = 190 };
    readonly Label _countryName = new() { Style = Fonts.Heading.In(Hues.Quiet), Align = Align.Center };
    readonly Bar _slider = new() { Height = 64 };
    readonly AnimatedTMPTextArc _curvedText = new()
    {
        Text = Terms.Get("WorldMap/CityCompleted"),
        Style = Fonts.Title.At(120).In(Hues.Gold, Hues.Ink),
        Anchor = Anchor.Center,
        Offset = new(0, 640),
        Width = 1020,
        Duration = 0.5f,
    };
    readonly Particles _pillarBlastTop = Pillar(90), _pillarBlastBottom = Pillar(-90);
    readonly Clip _mainAnimation;
    readonly Node2D _stage;

    public CityCompletedVfxView()
    {
        var sounds = new CityCompleteSfx();
        var rays = new Rays { Tone = Hues.Gold, Anchor = Anchor.Center, Size = new(1700) };
        var card = new Card(Gaps.S)
        {
            Anchor = Anchor.Center,
            Width = 880,
            Children = [new RoundedImage { Height = 520, Children = [_loadingBackgroundImage] }, _bigHeaderText, _countryName, _slider, _loadingFlagImage],
        };
        _stage = new() { Children = [rays, _pillarBlastBottom, _pillarBlastTop, card] };
        Children = [new Cover(), _stage, _curvedText, sounds];
        WaitForAnimations = false;
        ShowClip = new Clip("Show", 0.3f).Track(0, 0.3f, Fade, 0, 1);
        HideClip = new Clip("Hide", 0.3f).Track(0, 0.3f, Fade, 1, 0);

        // Three tracks drive this one scale, and each starts at the value where the one before
        // ended, or the card would jump: 0 to 0.9 as it enters, 0.9 to 0.8 as it draws itself in,
        // 0.8 to 1.05 as it bursts at 2.8 s.
        void Grow(float size) => card.Scale = new(size);
        _mainAnimation = new Clip("Complete", 3.4f)
            .Track(0, 0.45f, Grow, 0, 0.9f, Ease.OutBack)
            .Track(0, 0.45f, angle => card.Angle = angle, -25, 2, Ease.OutBack)
            .Track(0.4f, 0.7f, size => _loadingFlagImage.Scale = new(size), 0, 1, Ease.OutBack)
            .Track(0.4f, 2.4f, Fill, 0, 1, Ease.InOutSine)
            .Track(1.8f, 2.8f, Grow, 0.9f, 0.8f, Ease.InSine)
            .Track(2.8f, 3.2f, Grow, 0.8f, 1.05f, Ease.OutBack)
            .Track(2.8f, 3.4f, size => rays.Scale = new(size), 0, 1)
            .Call(0.05f, sounds.PlayRevealAudio)
            .Call(0.4f, sounds.PlaySliderAudio)
            .Call(1.8f, sounds.PlayGrowAudio)
            .Call(2.4f, sounds.PlayRing)
            .Call(2.8f, sounds.PlayCardFull);
    }

    public CompletedExplosions? CompletedExplosionsView { get; set; }

    protected override bool WaitForHide => true;

    public void Init(CityConfig city)
    {
        _loadingBackgroundImage.Init(_backgroundImageCache, city.BackgroundImageReference);
        _loadingFlagImage.Init(_backgroundImageCache, city.FlagImageURL);
        _bigHeaderText.TextGradient = new(city.CityColorScheme, city.CityColorScheme);
        _countryName.Text = city.CountryName;
        _bigHeaderText.SetText(Label.Escape(city.CityName));
        // `Animate` waits 0.4 s before it plays the clip. Without this pose the card would stand
        // there at full size in the meantime, instead of at scale 0.
        _stage.Sample(_mainAnimation, 0);
    }

    /// Some eight seconds, which nothing shortens.
    public async Task Animate()
    {
        await Game.Seconds(0.4f);
        _stage.Play(_mainAnimation);
        // Counted from the start of the clip: the pillars go off at 3 s, just after the burst at
        // 2.8 s, and the confetti follows at 3.6 s, when the clip of 3.4 s is over.
        await Game.Seconds(3);
        _pillarBlastBottom.Play();
        _pillarBlastTop.Play();
        await Game.Seconds(0.6f);
        // The fanfare is left out because `PlayCardFull` has already played it at 2.8 s. With no
        // explosions view there is nothing to wait for, and the text follows at once.
        await (CompletedExplosionsView?.PlayConfetti(withFanfare: false) ?? Task.CompletedTask);
        ShowText();
        await Game.Seconds(3);
    }

    /// <summary>
    /// The cast cuts off the fraction, so 0.999 gives 99 and the label reaches 100 only when the
    /// bar is full.
    /// </summary>
    public void UpdatePercentage() => _slider.Text = ((int)(_slider.Value * 100)).GetPercentage();

    public void ShowText() => _curvedText.Animate();

    public void HideText() => _curvedText.AnimateHide();

    protected override void Destroyed() => _backgroundImageCache.Clear();

    static Particles Pillar(float direction) =>
        new(Bursts.Firework with { Count = 90, Direction = direction, Spread = 24, Speed = (900, 3200) }) { Anchor = Anchor.Center, Radius = 220 };

    void Fade(float alpha) => Alpha = alpha;

    void Fill(float share)
    {
        // Set before the label is updated, which reads the share back from the bar.
        _slider.Value = share;
        UpdatePercentage();
    }
}
