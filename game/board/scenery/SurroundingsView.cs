namespace Wendlow;

/// The table with the board's plate on it, and the paper city behind: the look of one city.
public sealed class SurroundingsView : Node3D
{
    CityScenery? _scenery;
    int _requests;

    /// Dresses the table anew. The old look stays until the new one is ready; of several requests the last one holds.
    public async Task Init(Content.CityLook look)
    {
        var request = ++_requests;
        var scenery = await CityScenery.Build(look);
        if (request != _requests || !Alive)
        {
            scenery.DestroyNow();
            return;
        }
        _scenery?.Destroy();
        _scenery = Add(scenery);
    }

    /// Has all cards rise from lying flat, the near ones first.
    public void Rise(float seconds = 1.4f)
    {
        if (_scenery is { } scenery)
            _ = new Tween(this, 0, 1, seconds, rise => scenery.Rise = rise, Ease.Linear);
    }
}
