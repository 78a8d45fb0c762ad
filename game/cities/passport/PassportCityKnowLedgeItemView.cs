namespace Wendlow;

public enum Tiers
{
    Tier0,
    Tier1,
    Tier2,
    Tier3,
}

/// One goal of a city's knowledge as a stamp in the passport.
public sealed class PassportCityKnowLedgeItemView : TieredEconomyItemView, IPassportUnlockable, IInspectable
{
    readonly Label _title = PassportStamp.Title();
    readonly Image _icon = new() { Solid = false, Margins = new(44, 24, 44, 76) };
    readonly Chip _count = PassportStamp.Count();
    readonly BoolStateChanger _hasTier, _claimable;
    readonly StateChanger<Tiers> _tier;
    CityKnowledgeConfig _config = null!;
    float _goal;

    public PassportCityKnowLedgeItemView()
    {
        var frame = new GoldenFrame { Active = false };
        var card = new StampCard();
        Image[] stars = [.. Enumerable.Range(0, 3).Select(_ => new Image(Icons.EventScore) { Solid = false, Size = new(Sizes.InlineIcon) })];
        var rank = new Row { Anchor = Anchor.Bottom, Offset = new(0, Gaps.M), Children = stars };
        _claimable = new(new SetEnabledStateSwitcher(frame, false, true));
        _hasTier = new(
            new SetColorStateSwitcher(_icon, PassportStamp.Faded, SKColors.White),
            new SetEnabledStateSwitcher(rank, false, true),
            new SetEnabledStateSwitcher(_count, true, false));
        _tier = new(
            new SetColorStateSwitcher(() => card.Tone, tone => card.Tone = tone,
                [.. new[] { Hues.Common, Hues.Rare, Hues.Epic, Hues.Legendary }.Select(tone => tone.Pale(0.62f))]),
            new SetEnabledStateSwitcher(stars[0], false, true, true, true),
            new SetEnabledStateSwitcher(stars[1], false, false, true, true),
            new SetEnabledStateSwitcher(stars[2], false, false, false, true));
        Button = ScaleOnInput.ButtonFor(this);
        Children = [_title, card, _icon, rank, _count, frame, Button];
    }

    /// Called after the view has been told whose knowledge it follows. `amount` is the goal that it stands for.
    public void Init(CityKnowledgeConfig config, float amount) => ShowGoal(config, amount, Amount);

    public Node2D Copy()
    {
        var copy = new PassportCityKnowLedgeItemView();
        copy.ShowGoal(_config, _goal, Amount);
        return copy;
    }

    /// A golden frame for a stamp that has something to give. Today none has.
    public void SetClaimable(bool claimable, bool animate) => _claimable.Set(claimable, animate, this);

    public void SetLocked() => PassportStamp.Lock(_icon);

    public Task AnimateUnlock() => PassportStamp.Unlock(_icon);

    void ShowGoal(CityKnowledgeConfig config, float goal, int known)
    {
        _config = config;
        _goal = goal;
        var rank = config.CurrentTierIndex(goal) + 1;
        _icon.Picture = config.ItemVisualConfigs.FirstOrDefault()?.Icon;
        _hasTier.SetState(known >= goal);
        _count.Text = known.OutOf((int)goal);
        _title.Text = CityKnowledgeConfig.LevelName(rank);
        _tier.SetState((Tiers)Math.Clamp(rank, 0, (int)Tiers.Tier3));
    }
}
