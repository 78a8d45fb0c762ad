namespace Wendlow;

/// What somebody has said: mates stand on the left with their faces, the player herself on the right.
public class ChatMessageItemView : ChatItemView
{
    /// What a face takes of a row, and what a bubble leaves free on the other side.
    protected const float FaceRoom = 120;

    readonly Label _playerName = new() { Style = Fonts.Small.In(Hues.Info.Deep(0.62f)) };
    readonly ProfileIconItemView _profileIcon = new() { Size = new(FaceRoom - Gaps.S), IsLocalUser = false };
    readonly TimerText _timestampText = new() { Style = Fonts.Small.At(28), MeasureTimeSince = true, I2Term = "Chat/Ago" };
    readonly Chip _adminContent = new() { Text = Terms.Get("Chat/Leader"), Tone = Hues.Title, Height = 46, Active = false };
    readonly Chip _crewContent = new() { Text = Terms.Get("Chat/Admin"), Tone = Hues.Info, Height = 46, Active = false };

    public ChatMessageItemView(bool mine) : this(mine ? "MyMessage" : "Message")
    {
        // Its letters never shrink: the bubble grows with them.
        Text = new() { Style = Fonts.Body, Wrap = true, AutoSize = (Fonts.Body.Size, Fonts.Body.Size) };
        Button = new() { Children = [Bubble(Text, mine)] };
        var row = Add(Beside(Button, mine, wide: false));
        row.Padding = mine ? new(2 * FaceRoom, 0, 0, 0) : new(0, 0, FaceRoom, 0);
    }

    protected ChatMessageItemView(string typeName) : base(typeName)
    {
    }

    /// The key of a text with a place for the name. Empty: the name alone.
    public string NameFormatTerm { get; init; } = "";

    public override void Init(TeamChatMessage item)
    {
        base.Init(item);
        ShowFace(_profileIcon, item);
        var name = NameOf(item);
        var format = NameFormatTerm == "" ? "{0}" : Terms.Get(NameFormatTerm);
        var start = Math.Max(0, format.IndexOf("{0}", StringComparison.Ordinal));
        _playerName.Text = string.Format(format, name);
        if (HasPass(item))
            _playerName.MakeGolden(TextMaterial.Golden, start, start + name.Length);
        else
            _playerName.ResetGold();
        _timestampText.Init(item.Created.ToUtcDateTime());
    }

    public override void Init(WendlowTeamData teamData)
    {
        var rank = teamData.Admins?.IndexOf(GetItem()?.Player?.PlayerId ?? "") ?? -1;
        _adminContent.Active = rank == 0;
        _crewContent.Active = rank > 0;
    }

    protected Card Bubble(Node2D content, bool mine) => new(Gaps.XS / 2)
    {
        Tone = mine ? Hues.Info.Pale(0.8f) : Hues.Paper,
        Radius = Radii.Cell,
        Padding = new(Gaps.M, Gaps.S, Gaps.M, Gaps.M),
        Children = [new Row(Gaps.S) { Children = [_playerName, _adminContent, _crewContent, new Node2D { Grow = 1 }, _timestampText] }, content],
    };

    /// The bubble beside the face; unless `wide`, it is only as wide as its words.
    protected Row Beside(Node2D bubble, bool mine, bool wide)
    {
        _profileIcon.Active = !mine;
        var place = new Column { Grow = 1, Align = wide ? Align.Stretch : mine ? Align.End : Align.Start, Children = [bubble] };
        return new(Gaps.S) { Align = Align.Start, Children = [_profileIcon, place] };
    }
}
