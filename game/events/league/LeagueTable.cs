namespace Wendlow;

/// What makes a league table of standings: the gifts of her rank, and a line at each end between those who move and those who stay.
public sealed class LeagueTable(GameEventPopupBaseView view)
{
    Node2D? _promotionMarker, _relegationMarker;

    public void SetRewards()
    {
        var byRank = FirebaseManager.GetList<List<RemoteJsonItemBundle?>?>("trailmoor_league_rewards");
        view.Standings.SetRewards(byRank?.ElementAtOrDefault(WendlowUserDataManager.TrailmoorLeagueLevel));
    }

    public void PlaceMarkers(int promotions, int relegations)
    {
        var rows = view.PlayerItemViewPool.GetItemViews().Count;
        Log.Info($"Player Count: {rows}, Promotions: {promotions}, Relegations: {relegations}");
        RemoveMarkers();
        var firstRelegated = Math.Max(0, rows - relegations);
        if (promotions > 0 && (_promotionMarker ??= view.PromotionMarkerTemplate?.Invoke()) is { } upper)
        {
            var promoted = Math.Min(promotions, rows);
            view.Standings.Content.Add(upper, promoted);
            firstRelegated = Math.Max(firstRelegated, promoted) + 1;
        }
        if (relegations > 0 && (_relegationMarker ??= view.RelegationMarkerTemplate?.Invoke()) is { } lower)
            view.Standings.Content.Add(lower, firstRelegated);
    }

    public void RemoveMarkers()
    {
        _promotionMarker?.Remove();
        _relegationMarker?.Remove();
    }
}
