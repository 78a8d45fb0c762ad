using System.Globalization;

namespace Wendlow;

/// The other travellers who walk on the player's board. She meets new ones at a start, when an hour has passed.
partial class HomeViewController
{
    const string LastRejoinKey = "LastRejoinCityEvent";
    const int RejoinSeconds = 3600;
    const float RejoinPause = 0.1f;

    public async Task RejoinCityEvent(bool force)
    {
        if (!Board.MeetsOthers)
            return;
        await Game.Until(() => _currentCityConfig != null && Board.BoardGame != null, Game.RunToken);
        var cityEvent = WendlowUserDataManager.GetCurrentCityGameEvent();
        var now = DeviceClock.Local.ToUnixTimestamp();
        var last = Preferences.Player.Long(LastRejoinKey) ?? 0;
        // A time that is still to come was stored by a clock that went wrong.
        if (force || now - last is > RejoinSeconds or < 0)
        {
            Log.Info($"Rejoining city event, leaving group {EventsManager.GetEventGroupId(cityEvent)}");
            var opponents = Board.BoardGame.Opponents;
            await Task.WhenAll(opponents.GetOpponents().ToArray().Select(opponent => opponent.Disappear()));
            opponents.Unload();
            EventsManager.LeaveGroup(cityEvent);
            Preferences.Player.Set(LastRejoinKey, now.ToString(CultureInfo.InvariantCulture));
            await Game.Seconds(RejoinPause, Game.RunToken);
        }
        if (!EventsManager.IsEventJoined(cityEvent))
            await EventsManager.JoinEvent(cityEvent, null, 0);
        Log.Info($"Rejoined city event in group {EventsManager.GetEventGroupId(cityEvent)}");
        if (force)
            Board.RefreshEventPlayers().Forget();
    }
}
