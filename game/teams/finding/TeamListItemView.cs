/*
 * Draws one team as a card and remembers its record. Init fills the row and may be called again
 * with another team, since it sets every part that depends on the record.
 */
using static Wendlow.TeamCalls;

namespace Wendlow;

/// A team in a list: its badge, its name and how full it is.
public sealed class TeamListItemView : Card, IItemView<WendlowTeamData>, IClickableItemView
{
    readonly Image _teamAvatarImage = new() { DieCut = true, Solid = false, Size = new(96) };
    readonly Label _teamNameText = new() { Style = Fonts.Label, Grow = 1 };
    readonly Label _teamMembersText = new() { Style = Fonts.Label.In(Hues.Quiet) };
    /// <summary>
    /// Null until Init has run.
    /// </summary>
    WendlowTeamData? _teamData;

    public TeamListItemView()
    {
        Padding = new(Gaps.M, Gaps.S, Gaps.M, Gaps.M);
        Children = [new Row(Gaps.M) { Children = [_teamAvatarImage, _teamNameText, _teamMembersText, ViewButton] }];
    }

    public string TypeName => nameof(WendlowTeamData);
    public PushButton ViewButton { get; } = new(Terms.Get("Teams/View"), Hues.Info) { Size = new(200, Sizes.SmallButton) };

    public void Init(WendlowTeamData item)
    {
        _teamData = item;
        _teamAvatarImage.Picture = WendlowManager.GetTeamAvatarSprite(item.Avatar);
        _teamNameText.Text = item.Name ?? "";
        // With 12 members and a limit of 30 this reads "12/30".
        _teamMembersText.Text = $"{item.Members}/{Teams.MaxMembers}";
    }

    /// <summary>
    /// TeamList calls this when ViewButton is pressed, so the team that opens is the one the row
    /// holds at that moment.
    /// </summary>
    public WendlowTeamData? GetItem() => _teamData;

    // The screens wait for the button itself.
    public void RegisterCallback(Action<IClickableItemView> action) { }

    public void UnregisterCallback() { }
}
