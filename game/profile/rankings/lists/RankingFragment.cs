namespace Wendlow;

/// One of the two lists of the ranking screen. A click on a row offers a closer look.
public abstract class RankingFragment<TView, TRow, TData> : FragmentController<TView>
    where TView : View where TRow : PeriodRankingCellView<TData> where TData : class
{
    TopListPeriodType _periodType;
    bool _regional;

    /// The record, not its row: that may scroll on and show another while the menu is open.
    TData? _contextMenuCurrentItem;

    protected abstract RankingScrollerViewPool<TRow, TData> Pool { get; }
    protected abstract ContextMenu Menu { get; }
    protected abstract string MenuTerm { get; }

    /// Holds from the next activation on.
    public void Init(TopListPeriodType period, bool regional)
    {
        _periodType = period;
        _regional = regional;
    }

    public override void InitView(TView view) { }

    /// `token` may be that of the click that chose this list, which has ended by now, so the wait goes by that of the screen.
    public override async Task Activate(CancellationToken token)
    {
        await View.Show(Token);
        Pool.SetRegional(_regional);
        Pool.SetPeriod(_periodType);
        await Pool.Open(withOwnRow: true, Token);
    }

    public override Task Deactivate(CancellationToken token)
    {
        if (!View.IsAlive())
            return Task.CompletedTask;
        Pool.Clear();
        return View.Hide(Token);
    }

    public Task Refresh(CancellationToken token) => View.IsAlive() ? Activate(token) : Task.CompletedTask;

    public Task TriggerWhenCellsDirty(CancellationToken token) => Pool.RowsChanged(token);

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        actions.Add(new FlowAction(TriggerWhenCellsDirty, () => { }));
        foreach (var row in Pool.AllRows())
            actions.Add(new FlowAction(row.Button.OnClickAsync, () => OpenMenu(row, token)));
        actions.Add<ContextMenuItemView>(Menu.Buttons.OnItemClickedAsync, entry => Choose(entry.GetItem(), stack, token));
        actions.Add(new FlowAction(Pool.RetryButton.OnClickAsync, () => Refresh(token)));
    }

    protected abstract Task Inspect(TData item, FlowStack stack, CancellationToken token);

    Task OpenMenu(TRow row, CancellationToken token)
    {
        _contextMenuCurrentItem = row.GetItem();
        return row.ShowMenu(Menu, MenuTerm, token);
    }

    async Task Choose(ContextMenuItem entry, FlowStack stack, CancellationToken token)
    {
        var hiding = Menu.Hide(Token);
        if (entry.Id == RankingCellView<TData>.MenuEntry && _contextMenuCurrentItem is { } item)
            await Inspect(item, stack, token);
        await hiding;
    }
}
