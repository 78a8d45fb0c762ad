/*
 * Shows four event buttons in a centred column, which differ only in the time left. Race feeds its
 * button an Until, which answers the questions about the period from a fixed end alone, so no
 * saved state or real event is needed.
 */
using Wendlow;

namespace Gallery.Samples;

/// What lies over the board.
static class HomeSamples
{
    /// <summary>
    /// 0.01 hours are 36 seconds and 400 hours are over 16 days, so short and long countdowns stand
    /// together.
    /// </summary>
    public static Node2D FeatureButtons() => new Column(Gaps.M)
    {
        Anchor = Anchor.Center,
        Children = [.. new[] { 0.01, 3, 47, 400 }.Select(hours => new Race(DateTime.UtcNow.AddHours(hours)))],
    };

    sealed class Race : HUDButton
    {
        public Race(DateTime end) : base(Picture.Shipped("racing-car"), Hues.Event)
        {
            Init(new FeatureContentTuple(new Until(end), null));
            UpdateNotification();
        }

        public override void UpdateNotification() => Button.Badge.SetNotification(2);
    }

    sealed class Until(DateTime end) : IFeature, IPeriodConfig
    {
        public string TypeName => "Race";
        public bool IsEnabled => true;
        public bool GetConditionsEvaluation() => true;
        public bool IsActive(DateTime time) => time < end;
        public DateTime StartTime(DateTime referenceTime) => referenceTime;
        public DateTime EndTime(DateTime referenceTime) => end;
        public DateTime? GetNextStartTime(DateTime currentTime) => null;
    }
}
