namespace Wendlow;

/// Gives the Apple manager its turn in each frame.
public sealed class GameAppleConnectUpdater : Node
{
    Action? _appleConnect;

    public void Init(Action action) => _appleConnect = action;

    protected override void Update() => _appleConnect?.Invoke();
}
