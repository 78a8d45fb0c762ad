namespace Wendlow;

/// A line of a team's log. The font has no pictographs, so the one that leads a message is drawn as a picture.
public sealed class TeamLogLabel : Label
{
    static readonly (string Sign, string Picture)[] Signs =
    [
        ("🟢", "green-circle"), ("🔴", "red-circle"), ("🎯", "bullseye"), ("🛠️", "hammer-and-wrench"),
        ("🗺️", "world-map"), ("✈️", "airplane"), ("🧠", "brain"), ("⚠️", "warning"),
    ];

    public TeamLogLabel()
    {
        Style = Fonts.Body;
        Wrap = true;
        Inlays = [.. Signs.Select(it => Picture.Shipped(it.Picture))];
    }

    public void Show(string message)
    {
        var sign = Array.FindIndex(Signs, it => message.StartsWith(it.Sign, StringComparison.Ordinal));
        if (sign < 0)
            Text = message;
        else
            Markup = $"<sprite={sign}>  {Escape(message[Signs[sign].Sign.Length..].TrimStart(' ', '→'))}";
    }
}
