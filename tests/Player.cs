using System.Runtime.CompilerServices;
using Wendlow;

namespace Tests;

/// Plays like a person: looks at what is shown, taps, drags and strikes keys, frame by frame.
sealed class Player(GameLoop loop)
{
    /// Taps a node as soon as nothing lies over it any more.
    public void Tap(Node2D node, [CallerArgumentExpression(nameof(node))] string what = "")
    {
        // What has just been switched on has no place yet.
        loop.Step();
        loop.StepUntil(() => node.Shown && IsInFront(node) && IsReady(node.Box.Center), what: what);
        Tap(node.Box.Center);
    }

    /// A button that costs something takes no click before it has rested in its place, so this waits for it.
    public void Tap(Vector2 canvasPoint)
    {
        loop.StepUntil(() => IsReady(canvasPoint));
        Press(canvasPoint);
        Release();
    }

    /// Taps a text as soon as it can be seen and touched.
    public void Tap(string text) => Tap(WaitFor(text));

    /// Taps any button but the one that deletes the account, and says which it was.
    public string TapAnything(Chance chance)
    {
        var buttons = loop.Nodes.Roots.SelectMany(root => root.FindAll<Button>(hidden: false))
            .Where(it => it.Usable && IsInFront(it) && it.FindAbove<UserSettingsView>()?.ConfirmDeleteAccountButton != it).ToArray();
        if (buttons.Length == 0)
            return "nothing";
        var button = chance.Pick(buttons);
        var name = $"{button.GetType().Name} \"{button.Find<Label>()?.Text}\"";
        Tap(button.Box.Center);
        return name;
    }

    /// Waits until a label with exactly this text stands on the screen, and stands still.
    public Label WaitFor(string text) => WaitFor(it => it == text, $"\"{text}\"");

    public Label WaitFor(Func<string, bool> says, [CallerArgumentExpression(nameof(says))] string what = "")
    {
        Label? found = null;
        Vector2? place = null;
        loop.StepUntil(() =>
        {
            var before = place;
            found = Read(says);
            place = found?.Box.Center;
            return place != null && place == before;
        }, what: what);
        return found!;
    }

    public bool Sees(string text) => Read(it => it == text) != null;

    public static IEnumerable<string> VisibleTexts() => Labels().Where(label => label.Text != "" && IsInFront(label)).Select(label => label.Text);

    /// The first label that `says` accepts and nothing covers.
    public static Label? Read(Func<string, bool> says) => Labels().FirstOrDefault(label => says(label.Text) && IsInFront(label));

    static IEnumerable<Label> Labels() => GameLoop.Current.Nodes.Roots.SelectMany(root => root.FindAll<Label>(hidden: false));

    /// Whether a node lies in the window and nothing that takes the pointer was drawn over it.
    public static bool IsInFront(Node2D node)
    {
        if (Vector2.Abs(node.Box.Center) is var place && (place.X > Canvas.WindowWidth / 2 || place.Y > Canvas.Size.Y / 2))
            return false;
        var top = GameLoop.Current.Interface.At(node.Box.Center);
        var order = GameLoop.Current.Nodes.Roots.SelectMany(root => root.FindAll<Node2D>(hidden: false)).ToList();
        return top == null || order.IndexOf(node) > order.IndexOf(top) || node.FindAll<Node2D>().Contains(top);
    }

    public void Press(Vector2 canvasPoint)
    {
        loop.Input.MoveTo(Canvas.ToScreen(canvasPoint));
        loop.Input.Press();
        loop.Step();
    }

    public void Release()
    {
        loop.Input.Release();
        loop.Step();
    }

    public void MoveTo(Vector2 canvasPoint)
    {
        loop.Input.MoveTo(Canvas.ToScreen(canvasPoint));
        loop.Step();
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Press(from);
        for (var i = 1; i <= frames; i++)
            MoveTo(Vector2.Lerp(from, to, i / (float)frames));
        Release();
    }

    public void Type(string text)
    {
        loop.Input.Type(text);
        loop.Step();
    }

    public void Strike(Key key)
    {
        loop.Input.Strike(key);
        loop.Step();
    }

    public void Wait(float seconds)
    {
        var end = loop.Time + seconds;
        loop.StepUntil(() => loop.Time >= end, seconds * 20 + 10);
    }

    bool IsReady(Vector2 canvasPoint)
    {
        var hit = loop.Interface.At(canvasPoint);
        return (hit as SlabButton ?? hit?.FindAbove<SlabButton>()) is not { Usable: true, TakesClicks: false };
    }
}
