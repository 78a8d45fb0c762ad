namespace Wendlow;

/// Shows a card of the album from near by.
public sealed class CollectableInfoViewController : ManagedViewController<CollectableInfoView>
{
    BackendCollectibleItemConfig _card = null!;

    public CollectableInfoViewController() => ViewLoader = ViewLoader.Template(() => new CollectableInfoView());

    public void Init(BackendCollectibleItemConfig card) => _card = card;

    public override void InitView(CollectableInfoView view) => view.Init(_card);

    protected override Task InternalPush(FlowStack stack, CollectableInfoView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close));
}
