namespace Wendlow;

/// A line of a team's log. The font has no pictographs, so those that lead a message are drawn as pictures.
public sealed class TeamLogLabel : Label
{
    static readonly (string Sign, string Picture)[] Signs =
    [
        ("🟢", "green-circle"), ("🔴", "red-circle"), ("🎯", "bullseye"), ("🛠️", "hammer-and-wrench"),
        ("🗺️", "world-map"), ("✈️", "airplane"), ("🧠", "brain"), ("⚠️", "warning"), ("→", ""),
    ];

    static readonly Picture Arrow = Picture.Drawn(64, 64, canvas =>
    {
        canvas.Stroke(Hues.Quiet, 7, 8, 34, 54, 34);
        canvas.Stroke(Hues.Quiet, 7, 38, 18, 54, 34);
        canvas.Stroke(Hues.Quiet, 7, 54, 34, 38, 50);
    });

    public TeamLogLabel()
    {
        Style = Fonts.Body;
        Wrap = true;
        Inlays = [.. Signs.Select(it => it.Picture == "" ? Arrow : Picture.Shipped(it.Picture))];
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
