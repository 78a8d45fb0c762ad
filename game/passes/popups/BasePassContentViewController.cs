namespace Wendlow;

public class BasePassContentViewController : ManagedViewController<BasePassContentView>
{
    public List<IEconomyItem> Items { get; private set; } = [];

    public void Init(IEnumerable<IEconomyItem> items) => Items = [.. items];

    public override void InitView(BasePassContentView view) => view.Init(Items);

    /// Only its button closes it.
    protected override async Task InternalPush(FlowStack stack, BasePassContentView view, CancellationToken token)
    {
        using var held = Flow.HoldBackKey();
        await view.CloseButton.OnClickAsync(token);
        Close();
    }
}
