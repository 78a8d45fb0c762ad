namespace Wendlow;

/// Lets those meet in an event who have spent about the same in real money. The game takes none, so all are in one segment.
public sealed class PayerGroupSegmentationProvider : ISegmentationProvider
{
    /// The first that names her group counts.
    public IReadOnlyList<PayerGroupSegment> Segments { get; set; } = [];

    public int GetSegment()
    {
        var group = KolvaneAnalytics.Instance?.PurchaserState.PayerGroup ?? KolvanePayerGroup.Free2Play;
        return Segments.FirstOrDefault(it => it.Groups.Contains(group))?.Segment ?? 0;
    }
}

public sealed record PayerGroupSegment(IReadOnlyList<KolvanePayerGroup> Groups, int Segment);
