namespace Tallymar;

/// A flight that says how much it brings.
public class FragmentDetailedCollectableEconomyItemView : FragmentCollectableEconomyItemView
{
    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        WriteAmount(item);
    }

    public override Task Collect(float targetDuration, CancellationToken token)
    {
        ScaleAmount();
        return base.Collect(targetDuration, token);
    }
}
