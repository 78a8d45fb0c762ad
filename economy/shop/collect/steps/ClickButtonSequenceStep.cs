namespace Tallymar;

/// Shows a button until it is pressed, and leaves it as it was.
public sealed class ClickButtonSequenceStep : SequenceStepWithDependency<BundleCollectViewController>
{
    public required Button Button { get; init; }

    public override async Task Run(CancellationToken token)
    {
        var wasActive = Button.Active;
        Button.Active = true;
        try
        {
            await Button.OnClickAsync(token);
        }
        finally
        {
            Button.Active = wasActive;
        }
    }
}
