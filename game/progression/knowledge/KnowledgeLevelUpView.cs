namespace Wendlow;

/// Somebody knows a city better than before: the medal comes from the bar, gets its next star, and the player her new name.
public sealed class KnowledgeLevelUpView : AnimationView
{
    readonly Cover _cover = new();
    readonly Rays _rays = new() { Anchor = Anchor.Center, Offset = new(0, 120), Size = new(1500) };
    readonly BigHeaderText _title = new() { Anchor = Anchor.Center, Offset = new(0, 570), Width = 1000 };
    readonly BigHeaderText _subtitle = new(size: 90) { Anchor = Anchor.Center, Offset = new(0, 450), Width = 1000 };
    readonly KnowledgeBadge _badge = new() { Anchor = Anchor.Center };
    readonly Label _name = new()
    {
        Style = Fonts.Title.At(110).In(SKColors.White, Hues.Ink),
        Anchor = Anchor.Center,
        Offset = new(0, -260),
        Width = 1000,
        Align = Align.Center
    };
    readonly Image _flag = new() { Size = new(72), Solid = false };
    readonly Label _city = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink) };
    Timeline? _sequence;
    int _level;

    public KnowledgeLevelUpView()
    {
        _title.SetGraphics(BigHeaderText.Golden);
        Children =
        [
            _cover, _rays, _title, _subtitle, _badge, _name,
            new Row(Gaps.S) { Anchor = Anchor.Center, Offset = new(0, -370), Align = Align.Center, Children = [_flag, _city] },
            CloseButton,
        ];
        ShowClip = new Clip("Show", 0.2f).Track(0, 0.2f, alpha => _cover.Alpha = _rays.Alpha = alpha, 0, 1);
        HideClip = new Clip("Hide", 0.2f).Track(0, 0.2f, alpha => Alpha = alpha, 1, 0);
    }

    /// Comes when there is nothing new any more.
    public PushButton CloseButton { get; } = new(Terms.Get("Continue")) { Anchor = Anchor.Bottom, Offset = new(0, 220), Width = Sizes.ButtonWidth };

    /// `level` is the new one, 1 to 3.
    public void Init(CityConfig city, int level)
    {
        _level = level;
        _title.Text = Terms.Get("KnowledgeLevel");
        _subtitle.Text = Terms.Get("Level Up");
        _badge.Level = level - 1;
        _name.Text = CityKnowledgeConfig.LevelName(level - 1);
        _flag.Picture = FlagIconUtils.GetFlagSpriteForCountry(city.CountryCode.ToLowerInvariant());
        _city.Text = city.CityName;
        CloseButton.Enabled = false;
        CloseButton.Scale = Vector2.Zero;
        _subtitle.Active = false;
    }

    /// `from` is where the player saw her knowledge grow.
    public void PlayLevelUp(Vector3 from, Action over)
    {
        _badge.LayoutNow();
        var place = new Vector2(0, 120);
        _badge.WorldPosition = from;
        _badge.Scale = new(0.3f);
        _name.Scale = Vector2.Zero;
        _title.Animate(0.5f);
        _sequence = new Timeline(this) { Ease = Ease.OutSine };
        _sequence
            .At(0.6f, _badge.ScaleTo(1, 1, Ease.OutBack))
            .At(0.6f, _badge.OffsetTo(place, 1, Ease.InOutSine))
            .At(1.6f, _name.ScaleTo(1, 0.2f, Ease.OutBack))
            .At(3, () => AudioManager.Instance.PlayAudioClip("LevelUp"))
            .At(3.2f, Rise)
            .At(3.4f, () => CompletedExplosions.Celebrate(withFanfare: false))
            .At(4.2f, OfferToGo)
            .At(5.7f, over);
    }

    public void StopLevelUp() => _sequence?.Stop();

    void Rise()
    {
        _badge.Level = _level;
        _badge.Punch(0.25f, 0.5f);
        _subtitle.Active = true;
        _subtitle.Animate(0.6f);
        _name.ScaleTo(0, 0.2f, Ease.InOutSine).Then(() =>
        {
            _name.Text = CityKnowledgeConfig.LevelName(_level);
            _name.ScaleTo(1, 0.3f, Ease.OutBack);
        });
    }

    void OfferToGo()
    {
        CloseButton.Enabled = true;
        CloseButton.ScaleTo(1, 0.3f, Ease.OutBack);
    }
}
