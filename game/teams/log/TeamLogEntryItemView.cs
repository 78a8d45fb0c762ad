namespace Wendlow;

/// A row of a team's log.
public sealed class TeamLogEntryItemView : ScrollerCellView<TeamLogEntryData>
{
    readonly TeamLogLabel _logText = new() { Anchor = Anchor.Fill };

    public TeamLogEntryItemView() => Children = [_logText];

    public override void Init(TeamLogEntryData data, int index) => _logText.Show(data.GetMessage());
}
