namespace Wendlow;

/// The part of an offer that the player chooses herself: wrapped until she has, then what she chose.
public class DynamicEconomyItemView : EconomyItemViewClickable, IRequirement
{
    const int FramesBetweenLooks = 30;

    /// For cells that draw a sign between their parts, but none before the first.
    public BoolStateChanger? FirstItemState { get; init; }
    public BoolStateChanger? ChosenItemState { get; init; }
    public required MultiTypeItemViewPool<EconomyItemView, IEconomyItem> ItemPool { get; init; }

    public IEconomyItem? SelectedItem { get; set; }

    public List<IEconomyItem> Choices => (TypeName.GetItemFactory() as DynamicCurrencyItemConfig)?.GetRewardsForPrice(1) ?? [];

    /// Her choice outlives the item: the next one of the same offer begins with it.
    public override void Init(IEconomyItem item)
    {
        (item as DynamicCurrencyItem)?.SubItem ??= SelectedItem;
        base.Init(item);
    }

    public override async Task ClickAction(FlowStack stack, CancellationToken token)
    {
        if (OnClickViewController is not IResultViewController<IEconomyItem?> popup)
            return;
        (popup as DynamicEconomyItemPopupViewController)?.Init(Choices, SelectedItem);
        SelectedItem = await stack.Push(popup);
        if (SelectedItem is { } chosen)
            Choose(chosen);
    }

    public void Choose(IEconomyItem chosen)
    {
        SelectedItem = chosen;
        (Item as DynamicCurrencyItem)?.SubItem = chosen;
        ItemPool.SetForEach([chosen], FitIn);
        ChosenItemState?.SetStateAnimated(true, this);
    }

    public bool Check() => SelectedItem != null;

    public void Bump()
    {
        this.StopMoves(finish: true);
        Scale = Vector2.One;
        this.Punch(0.15f, 1, vibrato: 1, elasticity: 0);
    }

    protected override void Start() => ShowWhetherFirst();

    protected override void Update()
    {
        if (Game.Frame % FramesBetweenLooks == 0)
            ShowWhetherFirst();
    }

    /// It lies on this view's ground and needs none of its own. Without a number below it a single pack would sit too high there.
    static void FitIn(IEconomyItem chosen, EconomyItemView view)
    {
        // The cell of a pack that was chosen before is still there, too.
        foreach (var cell in view.FindAll<RewardCell>())
        {
            cell.Bare = true;
            if (cell.Amount == "")
                cell.Amount = $"{chosen.Amount}";
        }
    }

    void ShowWhetherFirst() => FirstItemState?.SetState(Parent?.Children.FirstOrDefault(child => child.Active) == this);
}
