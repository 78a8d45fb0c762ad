namespace Wendlow;

/// Lets those meet in an event who have spent about the same.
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
