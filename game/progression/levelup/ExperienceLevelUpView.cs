/*
 * Lays out a level-up popup and plays one upgrade clip on it. The constructor puts the nodes
 * declared below into the popup, adds the star layer after it, and builds the clip that
 * `PlayUpgradeAnimation` plays. That clip drives `BarImage` through `BarFillValues`, so these
 * should be set before it plays. `Start` hides the star and keeps it turning.
 */
namespace Wendlow;

/// A new level on one card, between what the one before brought and what the next one will. Only the gallery shows it.
public sealed class ExperienceLevelUpView : AnimationView
{
    readonly Clip _upgradeClip;

    public ExperienceLevelUpView(ItemVisualsHandle visuals)
    {
        // The views that need `visuals` are made first, since the columns and the popup below take
        // them as children. The other nodes exist already: property initializers run before this
        // body.
        RewardItemView = new(visuals) { Scale = new(0.85f) };
        PreviousReward = new(visuals) { Alpha = 0.5f };
        CurrentReward = new(visuals);
        UpcomingReward = new(visuals);
        UpcomingContainer = new Column(Gaps.XS) { Children = [NextLevelRequirementText, UpcomingReward] };
        BarEffect.Add(BarImage);
        ProgressContainer.Add(BarEffect);
        XpContainer.Add(XpItemAttractParticle);
        XpContainer.Add(XpItem);
        XpContainer.Add(XpItemParticle);
        LevelUpTarget.Add(LevelText);
        LevelUpTarget.Add(LevelParticle);
        var rewards = new Row(Gaps.L) { Justify = Align.Center, Children = [PreviousReward, CurrentReward] };
        var popup = AddPopup(new(Terms.Get("Level Up"))
        {
            Children = [LevelUpTarget, ProgressContainer, RewardItemView, RewardText, rewards, UpcomingContainer, CollectButton],
        });
        CloseButton = popup.Close;
        Add(XpContainer);
        // The bar runs from 0 to 0.5; then its glow fades from 1 to 0 while the level text and the
        // burst start together. The track calls `FillAt` as it plays, so fill values set after
        // construction still count.
        _upgradeClip = new Clip("Upgrade", 1)
            .Track(0, 0.5f, way => BarImage.Value = FillAt(way), 0, 1, Ease.InOutSine)
            .Track(0.5f, 1, glow => BarEffect.ColorFactor = glow, 1, 0)
            .Call(0.5f, () => LevelText.Animate(0.4f))
            .Call(0.5f, LevelParticle.Play);
    }

    public Node2D LevelUpTarget { get; } = new() { Height = 150 };
    public BigHeaderText LevelText { get; } = new();
    public Particles LevelParticle { get; } = new(Bursts.Firework) { Anchor = Anchor.Center };
    public Node2D ProgressContainer { get; } = new Column();
    public UIEffect BarEffect { get; } = new();
    public Bar BarImage { get; } = new() { Height = 40 };

    /// The bar runs through these during an upgrade.
    public IReadOnlyList<float> BarFillValues { get; set; } = [0, 1];
    public LevelUpRewardItemView RewardItemView { get; }
    public Label RewardText { get; } = new() { Text = Terms.Get("Reward"), Style = Fonts.Label, Align = Align.Center };
    public TierRewardItemView PreviousReward { get; }
    public TierRewardItemView CurrentReward { get; }
    public TierRewardItemView UpcomingReward { get; }
    public Node2D UpcomingContainer { get; }
    public Label NextLevelRequirementText { get; } = new() { Style = Fonts.Small, Align = Align.Center };
    public Node2D XpContainer { get; } = new() { Anchor = Anchor.Center, Size = new(200) };
    public Node2D XpItem { get; } = new Image(Picture.Shipped("glowing-star")) { DieCut = true, Solid = false };
    /// <summary>
    /// Null until `Start` has run.
    /// </summary>
    public Tween? XpItemSpinTween { get; private set; }
    public Particles XpItemParticle { get; } = new(Bursts.Firework) { Anchor = Anchor.Center };
    public Particles XpItemAttractParticle { get; } = new(Bursts.Sparkles) { Anchor = Anchor.Center };
    public Button CloseButton { get; }
    public PushButton CollectButton { get; } = new(Terms.Get("Claim"));

    public Task PlayUpgradeAnimation() => PlayAnimationClip(_upgradeClip);

    protected override void Start()
    {
        // Only the star is hidden. Its endless turn starts regardless, so whoever shows the star
        // finds it spinning.
        XpItem.Active = false;
        XpItemSpinTween = XpItem.TurnBy(360, 2, Ease.Linear).Loop();
    }

    float FillAt(float way)
    {
        // Stretches 0 to 1 over the gaps between the values, of which there must be at least one.
        // With [0.4, 1, 0.2] a way of 0.75 gives place 1.5, halfway from 1 to 0.2, so 0.6. At the
        // end place is the last index itself, and rounding up does not run past the list.
        var place = way * (BarFillValues.Count - 1);
        return Calc.Mix(BarFillValues[(int)place], BarFillValues[(int)MathF.Ceiling(place)], place % 1);
    }
}
