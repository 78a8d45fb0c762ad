namespace Wendlow.Content;

/// A far place. They open in turn, each for a week.
public sealed class Destination
{
    /// With fewer, one would come round again while players are still told of its last turn.
    internal const int Fewest = 6;

    internal Destination(JsonEntry entry)
    {
        Name = entry.Unique("destination", "name", entry.Text("name", 30));
        Text = entry.Text("text");
        Announcement = entry.Text("announcement");
        Picture = entry.Picture("picture");
        Color = entry.Color("color");
        Fog = entry.Has("fog") ? entry.Color("fog") : null;
        Music = entry.Sounds("music", 1);
        Questions = entry.Category("questions", 10);
        var last = 0;
        Goals = entry.Many("goals", it => new DestinationGoal(last = it.Whole("Goal", last + 1), new(it)), 1);
    }

    /// Names the points that players have there, so a translation keeps it and gives a "title" for players to read.
    public string Name { get; }
    public string Text { get; }

    /// What a reminder says when it opens.
    public string Announcement { get; }
    public string Picture { get; }
    public string Color { get; }

    /// Its colour; none where there is no fog.
    public string? Fog { get; }
    public IReadOnlyList<string> Music { get; }
    public QuestionCategory Questions { get; }

    /// The lowest first.
    public IReadOnlyList<DestinationGoal> Goals { get; }
}

public sealed record DestinationGoal(int Points, RewardLine Reward);
