namespace Wendlow;

/// A line of a team's log. The font has no pictographs, so those that lead a message are drawn as pictures.
public sealed class TeamLogLabel : Label
{
    static readonly (string Sign, string Picture)[] Signs =
    [
        ("🟢", "green-circle"), ("🔴", "red-circle"), ("🎯", "bullseye"), ("🛠️", "hammer-and-wrench"),
        ("🗺️", "world-map"), ("✈️", "airplane"), ("🧠", "brain"), ("⚠️", "warning"), ("→", "right-arrow"),
    ];

    public TeamLogLabel()
    {
        Style = Fonts.Body;
        Wrap = true;
        Inlays = [.. Signs.Select(it => Picture.Shipped(it.Picture))];
    }

    public void Show(string message)
    {
        var lead = "";
        while (Array.FindIndex(Signs, it => message.StartsWith(it.Sign + " ", StringComparison.Ordinal)) is >= 0 and var sign)
        {
            lead += $"<sprite={sign}> ";
            message = message[(Signs[sign].Sign.Length + 1)..];
        }
        Markup = lead + Escape(message);
    }
}
