namespace Wendlow;

partial class Assets
{
    public TeamAssets Teams => field ??= new(_all, this);
}

public sealed class TeamAssets(Catalogue assets, Assets all)
{
    public TeamsDevMenuTab DevTeamsMenu => assets.Get<TeamsDevMenuTab>(it =>
    {
        it.Name = "Teams";
        it.Icon = Icons.Team;
        it.Gift = all.Items.Dice;
    });
}
