namespace Wendlow;

/// A team in the standings.
public class GameEventTeamItemView : StandingsRow
{
    readonly Image _teamIcon = new() { Size = new(PictureSize), Fit = Fit.Inside, DieCut = true, Solid = false };
    readonly Label _teamName = new() { Grow = 1, Style = Fonts.Label };

    public GameEventTeamItemView(ItemVisualsHandle rewardVisuals) : base(rewardVisuals)
    {
        Entrant.Add(_teamIcon);
        Entrant.Add(_teamName);
    }

    public RemoteJsonItemBundle? BundleLineItem => Bundle;

    protected override bool ShowEntrant(GameEventPlayer entry, bool localUser)
    {
        if (entry is not WendlowEventTeamUserData team)
        {
            Log.Error("GameEventTeamItemView: Init: the entry is no team.");
            return false;
        }

        _teamName.Text = team.Name ?? "";
        _teamIcon.Picture = WendlowManager.GetTeamAvatarSprite(team.Avatar);
        // Without a country this takes off the flag of the team that had the row before.
        FlagIconUtils.CreateOrUpdateFlagIcon(_teamIcon, team.CountryCode?.ToLowerInvariant());
        return true;
    }
}
