/*
 * Shows the rewards of one cell with a lock, a price button, a claim button or a check mark beside
 * them. The view is used again for other cells: InitFromCell or Init must give it its content
 * first, then SetForSale and SetState or SetStateAnimated set what she can do. Both state methods
 * end in Switch, which skips repeated states and decides whether to animate. The clicks are wired
 * by the row that creates the view.
 */
namespace Wendlow;

/// One cell of a grouped pass: the reward, and beside it what she can do about it.
public sealed class PassTierGroupView : Node2D, IItemView<PassTierItem>
{
    const float ButtonWidth = 150, TakenAlpha = 0.5f;

    readonly StateChanger<PassTierItemState> _tierStateStateChanger;
    readonly Padlock _padlock = new() { Anchor = Anchor.Center };
    PassTierItem? _tier;
    PassTierItemState _currentState;
    /// <summary>
    /// While this is false, _currentState says nothing about what is on show.
    /// </summary>
    bool _stateInitialized;

    public PassTierGroupView(ItemVisualsHandle visuals)
    {
        Grow = 1;
        // With no width of its own and the same Grow, a column gets its share of the row whatever
        // the size of its rewards.
        Width = 0;
        GrowAcross = true;
        var rewards = new Row(Gaps.XS);
        RewardsViewPool = new(rewards, () => Reward(visuals));
        var locked = new Node2D { Children = [_padlock, SelectButton] };
        var check = new CheckMark { Anchor = Anchor.Center };
        var state = new Node2D { Size = new(ButtonWidth, Sizes.Tool), Children = [locked, ClaimButton, check] };
        var content = new Row(Gaps.XS) { Justify = Align.Center, Children = [rewards, state] };
        Children = [BackgroundImage, content];
        // The place in each list stands for a state. The first shows the lock or price, the second
        // the claim button, the third the check mark with the rewards at half strength, and the
        // fourth hides the content.
        _tierStateStateChanger = new(
            new SetEnabledStateSwitcher(content, true, true, true, false) { Duration = 0 },
            new SetEnabledStateSwitcher(locked, true, false) { Duration = 0 },
            new SetEnabledStateSwitcher(ClaimButton, false, true, false) { Duration = 0 },
            new SetScaleStateSwitcher(check, new(0), new(0), new(1), new(0)) { AnimationCurve = Ease.OutBack },
            new SetCanvasGroupAlphaStateSwitcher(rewards, 1, 1, TakenAlpha));
    }

    public PushButton SelectButton { get; } = new(Terms.Get("Pass/UnlockColumn"), Hues.Gold) { Anchor = Anchor.FillAcross, Height = 108, Active = false };

    public PushButton ClaimButton { get; } = new(Terms.Get("Claim")) { Anchor = Anchor.FillAcross, Height = Sizes.SmallButton };
    public RoundedImage BackgroundImage { get; } = new();
    public EconomyItemQuantityViewPool RewardsViewPool { get; }
    public PassTierCell? Cell { get; private set; }

    public PassTierItem? GetItem() => _tier;

    public void InitFromCell(PassTierCell? cell)
    {
        Cell = cell;
        _tier = null;
        // Without an economy or rewards the list is empty, and Switch then treats the cell as
        // empty.
        ShowRewards(EconomyManager.Current is { } economy ? cell?.Rewards?.GetEconomyItems(economy) : null);
    }

    public void Init(PassTierItem? tier)
    {
        Cell = null;
        _tier = tier;
        ShowRewards(tier?.EconomyItems());
    }

    /// While the group is not hers, a button with its price stands in the place of the lock.
    public void SetForSale(bool forSale)
    {
        SelectButton.Active = forSale;
        _padlock.Active = !forSale;
        if (!forSale)
            return;
        var product = Cell?.Group?.ProductItem()?.Create();
        SelectButton.Note = product == null ? "" : PriceText(product.Price);
        // Grey only if the economy says that she cannot pay; without a product or an economy the
        // button stays gold. It can be clicked in either tone.
        SelectButton.Tone = product != null && EconomyManager.Current?.CanPurchase(product) == false ? Hues.Off : Hues.Gold;
    }

    public void SetState(PassTierItemState state) => Switch(state, animated: false);

    /// `delay` is in milliseconds.
    public async Task SetStateAnimated(PassTierItemState state, int delay)
    {
        var cell = Cell;
        // 250 waits a quarter of a second; 0 switches at once, without a wait.
        if (delay >= 1)
            await Game.Seconds(delay / 1000f);
        // Meanwhile the list may have given the view to another row.
        if (Alive && Cell == cell)
            Switch(state, animated: true);
    }

    static string PriceText(IEconomyItem price) => price.TypeName.GetItemFactory() switch
    {
        RewardedAdPlacement => Terms.Get("Watch"),
        FreeItemConfig => Terms.Get("Free"),
        _ => Terms.Format("Pass/Price", price.Amount.GetPrettyNumber(formatThousands: true)),
    };

    static EconomyItemQuantityView Reward(ItemVisualsHandle visuals)
    {
        var cell = new RewardCell { Size = new(112, 144) };
        return new() { VisualsHandle = visuals, IconImage = cell.IconImage, AmountText = cell.AmountText, FormatThousands = true, Children = [cell] };
    }

    void ShowRewards(IEnumerable<IEconomyItem>? rewards)
    {
        // Makes the next Switch set its state without animation. Otherwise a view that moves from
        // an unlocked cell to a claimed one would play the check mark as if she had just claimed
        // it.
        _stateInitialized = false;
        _currentState = PassTierItemState.Locked;
        RewardsViewPool.Init(rewards ?? [], initDirectly: true);
    }

    /// The first state of a cell is never animated: until then the view has shown another cell.
    void Switch(PassTierItemState state, bool animated)
    {
        // Counts the reward views, so ShowRewards must have run for this cell before.
        if (RewardsViewPool.ItemViews.Count == 0)
            state = PassTierItemState.Empty;
        // Lets rows be refreshed freely: when a claim is being animated and all states are then
        // set again, the same state returns here and the animation runs on.
        if (_stateInitialized && state == _currentState)
            return;
        if (animated && _stateInitialized)
            _tierStateStateChanger.SetStateAnimated(state, this);
        else
            _tierStateStateChanger.SetState(state);
        _currentState = state;
        _stateInitialized = true;
    }
}
