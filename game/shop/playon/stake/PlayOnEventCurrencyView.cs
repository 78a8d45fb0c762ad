namespace Wendlow;

/// The points in events that go with the run. They stay folded away until she is about to give up.
public sealed class PlayOnEventCurrencyView : View
{
    public PlayOnEventCurrencyView(ItemVisualsHandle visuals)
    {
        var row = new Row(Gaps.M) { Active = false };
        Func<Node> template = () => ItemTemplates.SmallReward(visuals);
        EventCurrencyPool = new(row);
        EventCurrencyPool.SetPrefabProvider(_ => template);
        StateChanger = new(new SetEnabledStateSwitcher(row, false, true));
        Children = [row];
    }

    public MultiTypeItemViewPool<EconomyItemView, IEconomyItem> EventCurrencyPool { get; }
    public BoolStateChanger StateChanger { get; }

    /// The amount is not shown: it only says whether anything is at stake. Points of several events are told apart by the events' signs.
    public void SetEventItems(IReadOnlyList<IEconomyItem>? items, int amount)
    {
        Active = items is { Count: > 0 } && amount != 0;
        if (!Active)
            return;
        foreach (var view in EventCurrencyPool.GetItemViews(items!))
            if (view.Item?.TypeName.GetItemFactory() is BaseGameEvent { Sign: { } sign })
                view.IconImage?.Picture = sign;
    }
}
