namespace Wendlow;

/// The dice that wait for the player, a row for each, with the mate who has sent it.
public sealed class CollectReceivedDicePopupView : DOTweenViewPopupAnimation
{
    const float RowHeight = Sizes.SmallButton + 3 * Gaps.S, MostInView = 4.5f;

    readonly ScrollView _list = new();
    readonly EconomyItemView _diceToReceive;

    public CollectReceivedDicePopupView(ItemVisualsHandle visuals)
    {
        var icon = new Image { Size = new(140), DieCut = true };
        var amount = new Label { Style = Fonts.Title };
        _diceToReceive = new()
        {
            VisualsHandle = visuals,
            IconImage = icon,
            AmountText = amount,
            AmountFormat = "×{0}",
            Children = [new Row(Gaps.M) { Justify = Align.Center, Children = [icon, amount] }],
        };
        _list.Content = new Grid { Gap = new(Gaps.S), Least = 760 };
        ClaimObjects = new(_list.Content, () => new());
        Popup = new(Terms.Get("Chat/GiftsTitle")) { Children = [_diceToReceive, _list, NoReceivedText, CollectAllButton, RequestButton] };
    }

    public ItemViewPool<ClaimDiceObjectView> ClaimObjects { get; }
    public Button CloseButton => Popup.Close;
    public Button CollectAllButton { get; } = new PushButton(Terms.Get("Chat/CollectAll"));
    public Button RequestButton { get; } = new PushButton(Terms.Get("Chat/ToTheChat"), Hues.Info);
    public Label NoReceivedText { get; } = new() { Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };

    public void Init(IEnumerable<ReceivedItem> items)
    {
        ClaimObjects.SetForEach(items, (item, row) => row.Init(item));
        Popup.Broad = ClaimObjects.GetItemViews().Count > MostInView ? Sizes.BroadPopup : 0;
        FollowRows();
    }

    public void RefreshDiceToReceive(IEconomyItem item) => _diceToReceive.Init(item);

    public Task OnItemClaimed(ClaimDiceObjectView itemView)
    {
        ClaimObjects.GiveBack(itemView);
        FollowRows();
        return Task.CompletedTask;
    }

    public Task OnAllClaimed()
    {
        ClaimObjects.Clear();
        FollowRows();
        return Task.CompletedTask;
    }

    protected override void FitWindow() => FollowRows();

    void FollowRows()
    {
        var rows = ClaimObjects.GetItemViews().Count;
        var lines = Canvas.Wide && Popup.Broad > 0 ? (rows + 1) / 2 : rows;
        _list.Height = Math.Max(0, Math.Min(lines, MostInView) * RowHeight - Gaps.S);
        _list.Active = rows > 0;
        CollectAllButton.Active = rows > 0;
        RequestButton.Active = rows == 0;
        NoReceivedText.Active = rows == 0;
    }
}
