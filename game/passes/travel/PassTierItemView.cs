namespace Wendlow;

/// One tier of the travel pass: its station on the line, and a card with the reward. Several rewards lie in a bag.
public sealed partial class PassTierItemView : Node2D, IItemView<PassTierItem>
{
    const float BagSeconds = 0.6f;

    readonly Newest _requests = new();
    PassTierItem? _item;
    PassTierItemState _currentState;

    /// The place of the tier, from 0. Set it before `Init`.
    public new int Index { get; set; }

    public bool MultiItemTier { get; private set; }

    public PassTierItem? GetItem() => _item;

    public IReadOnlyList<IEconomyItem> GetRewards() => _item?.EconomyItems() ?? [];

    public void Init(PassTierItem item)
    {
        _item = item;
        _requests.Begin(this);
        var rewards = GetRewards();
        MultiItemTier = rewards.Count > 1;
        _bundleItemCells.Init(rewards, initDirectly: true);
        _cells.Active = !MultiItemTier;
        _bag.Active = MultiItemTier;
        ShowBag(opened: false);
        _tierTypeStateChanger.SetState(item.TierType);
        _trackIcon.Picture = item.TierType.Icon;
        _trackIcon.Active = _trackIcon.Picture != null;
        _trackText.Text = item.TierType.Title;
        _numberText.Text = (Index + 1).ToString();
        SetDividerEnabled(false, false);
        DisableUIShiny();
    }

    /// `delayTime` is in milliseconds, and counts only for a tier that is newly unlocked.
    public async Task SetState(PassTierItemState state, int delayTime, bool newlyUnlocked, bool didClaim)
    {
        var wanted = _requests.Begin(this);
        _currentState = state;
        if (newlyUnlocked)
            await Game.Seconds(delayTime / 1000f);
        if (!wanted())
            return;
        _tierStateStateChanger.SetState(_currentState);
        if (MultiItemTier && didClaim && Shown)
        {
            this.Play(BagOpening);
            await Game.Seconds(BagSeconds);
        }
        else
            ShowBag(opened: state == PassTierItemState.Claimed);
        if (newlyUnlocked && Shown)
            await _claimPlace.Punch(0.2f, 0.5f).Ended;
    }

    public void SetDividerEnabled(bool value, bool shouldAnimateUnlock)
    {
        _dividerImage.Active = value;
        _dividerPadlock.Active = value;
        if (shouldAnimateUnlock && Shown)
            _divider.Play(Unlocking);
        else
            _divider.Sample(Unlocking, Unlocking.Length);
    }

    public void RefreshDividerVisual(PassTierType type) => _dividerImage.Picture = Divider(type);

    public Picture Divider(PassTierType type) => Dividers.Value[type is PassTierType.Tier1 or PassTierType.Tier2 ? (int)type : 0];

    /// A tier of a track that she does not own leads to the offer, and its button says so.
    public void RefreshTierIcons(PassTierType ownedTierType)
    {
        var track = _item?.TierType ?? PassTierType.Free;
        var owned = ownedTierType >= track;
        _tierItemOutline.Active = owned && track != PassTierType.Free;
        _tierItemOutline.Tone = track.Tone;
        TierButton.Active = !owned;
        ClaimButton.Text = Terms.Get(owned ? "Claim" : "Pass/Unlock");
        ClaimButton.Tone = owned ? Hues.Go : track.Tone;
        if (_tierItemOutline.Active)
            _shine.Play();
        else
            _shine.Stop();
    }

    public void NudgeLock() => _mainPadlock.PunchAngle(10, 0.5f);

    /// The card shines as a whole, so the pictures on it do not.
    public void DisableUIShiny()
    {
        foreach (var cell in _bundleItemCells.ItemViews)
            (cell.IconImage?.Parent as ShineEffect)?.Stop();
    }

    void ShowBag(bool opened) => this.Sample(BagOpening, opened ? BagOpening.Length : 0);
}
