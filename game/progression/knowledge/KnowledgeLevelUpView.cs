namespace Wendlow;

/// Somebody knows a city better than before: the medal comes from the bar and gets its next star, and below it appears the name of the new level.
public sealed class KnowledgeLevelUpView : AnimationView
{
    const float ArcSeconds = 0.6f;

    readonly Label _city = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink) };
    CityKnowledgeConfig _levelConfig = null!;
    float _amount;

    public KnowledgeLevelUpView()
    {
        var cover = new Cover();
        var rays = new Rays { Anchor = Anchor.Center, Size = new(1500) };
        var city = new Row(Gaps.S) { Anchor = Anchor.Center, Offset = new(0, -460), Align = Align.Center, Children = [FlagImage, _city] };
        BigHeaderTextTop.SetGraphics(BigHeaderText.Golden);
        KnowledgeTransform.Add(LevelBadgeGraphic);
        foreach (var part in (Node2D[])[rays, LevelUpParticles, BigHeaderTextTop, BigHeaderTextBottom, KnowledgeTransform, KnowledgeText, city])
            ContentTransform.Add(part);
        Children = [cover, ContentTransform, CloseButton];
        ShowClip = new Clip("Show", 0.2f).Track(0, 0.2f, alpha => cover.Alpha = rays.Alpha = alpha, 0, 1);
        HideClip = new Clip("Hide", 0.2f).Track(0, 0.2f, alpha => Alpha = alpha, 1, 0);
    }

    /// Shown when there is nothing new any more.
    public PushButton CloseButton { get; } = new(Terms.Get("Continue")) { Anchor = Anchor.Bottom, Offset = new(0, 190), Width = Sizes.ButtonWidth };

    public BigHeaderText BigHeaderTextTop { get; } = new() { Anchor = Anchor.Center, Offset = new(0, 500), Width = 1000 };
    public BigHeaderText BigHeaderTextBottom { get; } = new(size: 90) { Anchor = Anchor.Center, Offset = new(0, 370), Width = 1000 };
    public IReadOnlyList<AnimatedTMPTextArc> AnimatedTMPTextArcs => [BigHeaderTextBottom];
    public Image FlagImage { get; } = new() { Size = new(72), Solid = false };
    public Node2D ContentTransform { get; } = new();
    public Node2D KnowledgeTransform { get; } = new() { Anchor = Anchor.Center, Size = new(440) };
    public KnowledgeBadge LevelBadgeGraphic { get; } = new() { Anchor = Anchor.Center };
    public Particles LevelUpParticles { get; } = new(Bursts.Firework with { Count = 160, Speed = (900, 2000) }) { Anchor = Anchor.Center };
    public Label KnowledgeText { get; } = new()
    {
        Style = Fonts.Title.At(110).In(SKColors.White, Hues.Ink),
        Anchor = Anchor.Center,
        Offset = new(0, -350),
        Width = 1000,
        Align = Align.Center,
    };

    public MoveTargetHandle? MoveTargetHandle { get; init; }

    /// The place in which knowledge looks like the flag of its city.
    public ItemVisualsHandle? FlagVisualHandle { get; init; }

    public Timeline? Sequence { get; private set; }

    int Level => _levelConfig.CurrentTierIndex(_amount) + 1;

    /// Also enters the new level in the team's log.
    public void Init(CityKnowledgeConfig levelConfig, float amount)
    {
        _levelConfig = levelConfig;
        _amount = amount;
        BigHeaderTextTop.SetText(Terms.Get("KnowledgeLevel"));
        BigHeaderTextBottom.SetText(Terms.Get("Level Up"));
        KnowledgeText.Text = CityKnowledgeConfig.LevelName(levelConfig.PreviousTierIndex(amount) + 1);
        FlagImage.Picture = levelConfig.ItemVisualConfigs.ForContext(FlagVisualHandle?.Name)?.Icon;
        _city.Text = levelConfig.CityName;
        var gained = new KnowledgePayload { CityName = levelConfig.CityName, KnowledgeLevel = Level };
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.CityKnowledgeGained, gained).Forget();
    }

    /// `number` is the new level, 1 to 3. It plays from the next frame on.
    public Timeline LevelUpSequence(int number, Action onComplete)
    {
        var rise = LevelBadgeGraphic.Rise(number);
        KnowledgeText.Scale = Vector2.Zero;
        CloseButton.Scale = Vector2.Zero;
        BigHeaderTextBottom.Active = false;
        ContentTransform.Scale = Vector2.One;
        KnowledgeTransform.LayoutNow();
        KnowledgeTransform.WorldPosition = MoveTargetHandle?.Position ?? default;
        KnowledgeTransform.Scale = new(0.3f);
        LevelBadgeGraphic.Sample(rise, 0);
        return Sequence = new Timeline(this) { Ease = Ease.OutSine }
            .At(0.6f, KnowledgeTransform.ScaleTo(1, 1, Ease.OutBack))
            .At(0.6f, KnowledgeTransform.JumpTo(default, -2, 1, 1))
            .At(1.6f, KnowledgeText.ScaleTo(1, 0.2f, Ease.OutBack))
            .At(3, () => AudioManager.Instance.PlayAudioClip("LevelUp"))
            .At(3.2f, () => Promote(rise))
            .At(3.4f, LevelUpParticles.Play)
            .At(4.2f, OfferToGo)
            .At(5.7f, onComplete);
    }

    public void AnimateKnowledgeLevelText() => KnowledgeText.ScaleTo(0, 0.2f, Ease.InOutSine).Then(() =>
    {
        KnowledgeText.Text = CityKnowledgeConfig.LevelName(Level);
        KnowledgeText.ScaleTo(1, 0.3f, Ease.OutBack);
    });

    void Promote(Clip rise)
    {
        AnimateKnowledgeLevelText();
        LevelBadgeGraphic.Play(rise);
        foreach (var text in AnimatedTMPTextArcs)
        {
            text.Active = true;
            text.Animate(ArcSeconds);
        }
    }

    void OfferToGo()
    {
        CloseButton.Enabled = true;
        CloseButton.ScaleTo(1, 0.3f, Ease.OutBack);
    }
}
