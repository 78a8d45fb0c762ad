namespace Wendlow;

/// Offers the question of a day that has passed. True when the player has watched the film for it.
public sealed class StreakReplayViewController : ManagedResultViewController<bool, StreakReplayView>
{
    DailyStreakData _dailyStreakData = null!;

    public void Init(DailyStreakData dailyStreakData) => _dailyStreakData = dailyStreakData;

    public override void InitView(StreakReplayView view) => view.Init(_dailyStreakData);

    protected override async Task<bool> InternalPush(FlowStack stack, StreakReplayView view, CancellationToken token)
    {
        var paid = false;
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add("Answer", view.AnswerButton.OnClickAsync, () => view.TryWatchAd(Watched, token));
        });
        return paid;

        void Watched(bool success)
        {
            paid = success;
            if (success)
                Close();
        }
    }
}
