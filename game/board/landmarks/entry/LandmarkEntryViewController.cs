namespace Wendlow;

/// Asks whether she wants to visit a landmark at a price, which its caller takes. Only the developer menu opens it: in play a visit is free.
public sealed class LandmarkEntryViewController : ManagedResultViewController<bool, LandmarkEntryView>
{
    SightsItemConfig _sightsItemConfig = null!;
    IEconomyItem _priceItem = null!;
    Economy _economy = null!;

    public ItemVisualsHandle LandmarkVisualHandle { get; set; } = null!;

    public void Init(SightsItemConfig landmarkItemConfig, IEconomyItem priceItem, Economy economy)
    {
        _sightsItemConfig = landmarkItemConfig;
        _priceItem = priceItem;
        _economy = economy;
    }

    public override void InitView(LandmarkEntryView view) =>
        view.Init(_sightsItemConfig.VisualsFor(LandmarkVisualHandle.Name).GetName(1), _priceItem, _economy);

    protected override async Task<bool> InternalPush(FlowStack stack, LandmarkEntryView view, CancellationToken token)
    {
        var accepted = false;
        using var actions = new ForceableFlowActions(stack.FlowPath, token);
        actions.Add(new FlowAction(view.CancelButton.OnClickAsync, Close));
        actions.Add(new FlowAction(view.AcceptButton.OnClickAsync, () => { accepted = true; }));
        await actions.OnInvokeAsync();
        return accepted;
    }
}
