namespace Wendlow;

/// Shows all that a pass can give. The grouped passes use it as it is, and none derives from it.
public class BasePassContentViewController : ManagedViewController<BasePassContentView>
{
    public List<IEconomyItem> Items { get; private set; } = [];

    public void Init(IEnumerable<IEconomyItem> items) => Items = [.. items];

    public override void InitView(BasePassContentView view) => view.Init(Items);

    /// The popup closes by its button only, which has a key of its own.
    public override Task InternalPush(FlowStack stack, BasePassContentView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close), backEnabled: false);
}
