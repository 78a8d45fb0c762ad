namespace Tests;

/// Plays like a person: looks at what is shown, taps, drags and strikes keys, frame by frame.
sealed class Player(GameLoop loop)
{
    public void Tap(Node2D node) => Tap(node.Box.Center);

    public void Tap(Vector2 canvasPoint)
    {
        Press(canvasPoint);
        Release();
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
}
