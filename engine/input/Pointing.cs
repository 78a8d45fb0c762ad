namespace Engine;

/// Brings the pointer to the nodes: who is under it, who is pressed, who is dragged.
sealed class Pointing(RawInput input, Interface nodes)
{
    /// Canvas units that a press may wander before it is a drag.
    const float DragThreshold = 18;

    /// How far a resting hand moves the pointer in a frame.
    const float Tremor = 3;

    /// Clicks that follow each other faster and closer than this go on without a new thought.
    public const float Pause = 0.8f;

    const float SamePlace = 40;

    readonly PointerEvent _event = new();
    Node2D? _pressed;
    Node2D? _dragged;
    Node2D? _target;
    Node2D? _hovered;
    Vector2 _pressedAt, _clickedAt;
    double _clicked = double.NegativeInfinity, _series, _pressedSince;
    bool _inside;
    bool _mayDrag;

    public Node2D? Over { get; private set; }

    /// The last press went on from the click before it.
    public bool Repeated { get; private set; }

    public Cursor Cursor
    {
        get
        {
            for (Node? node = Over; node != null; node = node.Parent)
                if (node is Button button)
                    return button.Invites ? Cursor.Hand : Cursor.Arrow;
                else if (node is TextField { Enabled: true })
                    return Cursor.Text;
            return Cursor.Arrow;
        }
    }

    bool ClicksOn => Game.SeenTime - _clicked < Pause && Vector2.Distance(Canvas.FromScreen(input.Place), _clickedAt) < SamePlace;

    public bool Means(double since, double least, double most) => Game.SeenTime - since >= (ClicksOn && _series < since ? most : least);

    public void Send()
    {
        var at = Canvas.FromScreen(input.Place);
        _event.Still = Vector2.Distance(at, _event.At) < Tremor;
        _event.At = at;
        _event.Touch = input.Touch ?? new(0, TouchPhase.Stationary, input.Place, Vector2.Zero);
        _event.Wheel = input.Wheel;
        Hover();
        switch (input.Touch?.Phase)
        {
            case TouchPhase.Began:
                Press();
                break;
            case TouchPhase.Moved or TouchPhase.Stationary:
                Hold();
                break;
            case TouchPhase.Ended:
                Hold();
                Release();
                break;
        }
        if (input.Wheel != 0)
            Offer(Over, static (node, e) => node.Wheel(e));
    }

    public void NoClick() => _event.NoClick();

    void Hover()
    {
        var over = Over = input.Away ? null : nodes.At(_event.At);
        // While something is pressed only that node hears of coming and going; the others hear it afterwards.
        if (over == _hovered || _pressed != null)
            return;
        var before = _hovered;
        _hovered = over;
        for (var node = before; node != null; node = node.Parent as Node2D)
            if (over?.IsWithin(node) != true)
                Tell(node, static (node, e) => node.Hear(PointerSignal.Exit, e));
        for (var node = over; node != null; node = node.Parent as Node2D)
            if (before?.IsWithin(node) != true)
                Tell(node, static (node, e) => node.Hear(PointerSignal.Enter, e));
    }

    void Press()
    {
        _target = Over;
        _dragged = null;
        _pressedAt = _event.At;
        _inside = true;
        _mayDrag = true;
        _event.ClickAllowed = true;
        Repeated = ClicksOn;
        _pressedSince = Game.SeenTime;
        if (!Repeated)
            _series = Game.SeenTime;
        _pressed = Offer(Over, static (node, e) => node.Hear(PointerSignal.Down, e));
    }

    void Hold()
    {
        if (_mayDrag && Vector2.Distance(_event.At, _pressedAt) > DragThreshold)
        {
            _mayDrag = false;
            _event.Travel = _event.At - _pressedAt;
            _dragged = Offer(_target, static (node, e) => node.DragBegin(e));
            if (_dragged != null && _pressed != null && _dragged != _pressed)
            {
                Tell(_pressed, static (node, e) => node.Hear(PointerSignal.Exit, e));
                // Only this node was told: for its parents the pointer is still there.
                _hovered = _pressed.Parent as Node2D;
                _event.ClickAllowed = false;
            }
        }
        if (_dragged != null)
        {
            _event.Travel = _event.At - _pressedAt;
            Tell(_dragged, static (node, e) => node.Drag(e));
        }
        else if (_pressed != null && (Over?.IsWithin(_pressed) == true) != _inside)
        {
            _inside = !_inside;
            if (_inside)
                Tell(_pressed, static (node, e) => node.Hear(PointerSignal.Enter, e));
            else
                Tell(_pressed, static (node, e) => node.Hear(PointerSignal.Exit, e));
        }
    }

    void Release()
    {
        var pressed = _pressed;
        var dragged = _dragged;
        _pressed = null;
        _dragged = null;
        _target = null;
        if (dragged != null)
            Tell(dragged, static (node, e) => node.DragEnd(e));
        // Who has held a button is not clicking on and on.
        else if (Game.SeenTime - _pressedSince < Pause)
            (_clicked, _clickedAt) = (Game.SeenTime, _event.At);
        if (pressed == null)
            return;
        Tell(pressed, static (node, e) => node.Hear(PointerSignal.Up, e));
        if (_event.ClickAllowed && _inside && pressed.Shown)
            Tell(pressed, static (node, e) => node.Click(e));
    }

    /// Goes from the node up to the first that takes the event.
    Node2D? Offer(Node2D? node, Action<Node2D, PointerEvent> hook)
    {
        for (; node != null; node = node.Parent as Node2D)
        {
            _event.Taken = false;
            Tell(node, hook);
            if (_event.Taken)
                return node;
        }
        return null;
    }

    void Tell(Node2D node, Action<Node2D, PointerEvent> hook)
    {
        if (!node.Alive)
            return;
        try
        {
            hook(node, _event);
        }
        catch (Exception e)
        {
            Log.Error($"{node} failed under the pointer.", e);
        }
    }
}
