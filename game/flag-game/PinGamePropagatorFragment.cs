namespace Wendlow;

/// Collecting this item is playing the flag game, which pays by itself.
public sealed class PinGamePropagatorFragment : BaseEconomyItemView, ICollectableItemView
{
    IEconomyItem? _item;

    public required PinGameViewController PinGameViewController { get; init; }
    public required FlowStackHandle FlowHandle { get; init; }

    public override void Init(IEconomyItem item) => _item = item;

    public override IEconomyItem? GetItem() => _item;

    public async Task Collect(float targetDuration, CancellationToken token)
    {
        try
        {
            using var ending = token.Register(PinGameViewController.Close);
            await FlowHandle.FlowStack!.Push(PinGameViewController);
        }
        catch (InvalidOperationException)
        {
            // Nobody needs the answer of a game that was broken off, and the stack has told the log why.
            token.ThrowIfCancellationRequested();
        }
        finally
        {
            Destroy();
        }
    }
}
