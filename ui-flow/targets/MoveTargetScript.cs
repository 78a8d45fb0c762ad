namespace Vistrel;

/// Makes its parent a destination for as long as it is shown.
public sealed class MoveTargetScript : Node
{
    bool _registered;

    public MoveTargetScript(MoveTargetHandle? handle = null) => Handle = handle;

    public MoveTargetHandle? Handle { get; private set; }

    public void Init(MoveTargetHandle? handle)
    {
        if (_registered)
        {
            Handle?.UnregisterScript(this);
            handle?.RegisterScript(this);
        }
        Handle = handle;
    }

    protected override void Appeared()
    {
        _registered = true;
        Handle?.RegisterScript(this);
    }

    protected override void Disappeared()
    {
        _registered = false;
        Handle?.UnregisterScript(this);
    }
}
