namespace LiveOps;

/// Says among which players this one belongs.
public interface ISegmentationProvider
{
    int GetSegment();
}
