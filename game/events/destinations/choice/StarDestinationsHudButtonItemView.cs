/*
 * Keeps the button's countdown on the far place that closes next. InitTimer first counts with the
 * list it already has, then asks for a new one unless it did so a short while ago, and Refresh
 * starts this over when the countdown ends.
 */
namespace Wendlow;

/// The way to the far places. It counts down to the next one that closes.
public sealed class StarDestinationsHudButtonItemView(Picture icon, SKColor tone) : GameEventButtonItemView(icon, tone)
{
    List<SpecialDestinationBackendData>? _destinations;
    double? _askedAt;

    public override void Init(FeatureContentTuple item)
    {
        base.Init(item);
        InitTimer().Forget();
    }

    public async Task InitTimer()
    {
        CountDown();
        // With no earlier question _askedAt is null, the comparison is false and the list is asked
        // for.
        if (Game.RealTime - _askedAt < SecondsBetweenQuestions)
            return;
        // Noted before the wait, so that a second call meanwhile does not ask again.
        _askedAt = Game.RealTime;
        _destinations = await WendlowManager.DataManager.GetSpecialDestinations() ?? _destinations;
        if (Alive)
            CountDown();
    }

    void CountDown()
    {
        var now = OlvixApi.AssumedBackendTime.ToUnixTimestamp();
        // Places that are not open yet count too. With ends at 100 and 250 and the time at 120,
        // the one at 250 is taken.
        if (TimerText == null || _destinations?.Where(place => place.EndTime > now).MinBy(place => place.EndTime) is not { } next)
        {
            HideCountdown();
            return;
        }
        CountDownTo(next.EndTime.ToUtcDateTime());
        TimerText.OnFinished = Refresh;
    }

    void Refresh()
    {
        HideCountdown();
        // Forgets the last question, or InitTimer could return before it asks.
        _askedAt = null;
        InitTimer().Forget();
    }
}
