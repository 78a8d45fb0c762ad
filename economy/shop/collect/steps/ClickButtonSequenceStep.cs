namespace Tallymar;

/// Waits until a button is pressed.
public sealed class ClickButtonSequenceStep : SequenceStepWithDependency<BundleCollectViewController>
{
    public required Button Button { get; init; }

    public override Task Run(CancellationToken token) => Button.OnClickAsync(token);
}
