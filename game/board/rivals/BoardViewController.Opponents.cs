namespace Wendlow;

/// The player's group in the city's event, whose pieces stand on her board.
partial class BoardViewController
{
    /// Newcomers are left alone.
    internal bool MeetsOthers => Wallet.Economy.AmountOf(Items.Experience) >= FirebaseManager.GetRemoteConfigIntValue("min_opponent_event_xp");

    BoardGameOpponent? OpponentUnderPiece => BoardGame.Opponents.GetOpponentsByPosIndex(Piece.PosIndex).FirstOrDefault();

    public async Task RefreshEventPlayers()
    {
        if (!MeetsOthers)
            return;
        while (BoardGame?.PlayerItem == null)
            await Game.NextFrame(Game.RunToken);
        var opponents = BoardGame.Opponents;
        opponents.Active = true;
        var cityEvent = WendlowUserDataManager.GetCurrentCityGameEvent();
        if (!EventsManager.IsEventJoined(cityEvent))
            await EventsManager.JoinEvent(cityEvent, null, 0);
        var group = EventsManager.GetEventGroupId(cityEvent);
        var data = await cityEvent.GetAdditionalEventData<CityEventAdditionalData>();
        if (await EventsManager.GetGroupPlayers<WendlowEventUserData>(cityEvent) is not { } members)
            return;
        foreach (var member in members.Where(member => member.PlayerId != OlvixApi.PlayerID))
        {
            // She may have got a new group just now.
            if (EventsManager.GetEventGroupId(cityEvent) != group)
                return;
            await BoardGame.UpdateOpponentAsync(member, data?.IsKicked(member.PlayerId!) == true);
        }
        foreach (var gone in opponents.GetOpponents().Where(opponent => !members.Exists(member => member.ID == opponent.UserData.ID)).ToArray())
            opponents.GiveBack(gone);
    }

    /// Only hides them; they keep their places until the next `RefreshEventPlayers`.
    public Task ClearEventPlayers()
    {
        BoardGame.Opponents.Active = false;
        return Task.CompletedTask;
    }

    /// Walks to the next tile on which another traveller stands, which may be the piece's own.
    public async Task GoToTileWithOpponent(HomeViewController parentViewController, CancellationToken token)
    {
        if (StepsToOpponent() is { } distance)
            await GoAndPlay(distance, parentViewController, token);
    }

    int? StepsToOpponent() => StepsTo(tile => BoardGame.Opponents.GetOpponentsByPosIndex(tile.PosIndex).Count > 0);
}
