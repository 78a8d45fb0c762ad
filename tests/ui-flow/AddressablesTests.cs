/*
 * Checks how AddressablesManager shares, fails, restarts and releases loads of one asset. The
 * loader given to _film never finishes by itself: each call adds a TaskCompletionSource to _loads,
 * so the count shows how often loading began and the test decides how each load ends. The game
 * loop is stepped until the waiting tasks have their answers.
 */
namespace Tests.UiFlow;

public sealed class AddressablesTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<TaskCompletionSource<object?>> _loads = [];
    readonly AssetReference _film;

    public AddressablesTests() => _film = new("film", () =>
    {
        _loads.Add(new());
        return _loads[^1].Task;
    });

    public void Dispose() => _loop.Dispose();

    [Fact]
    public async Task All_who_ask_share_one_load_until_it_is_released()
    {
        // A blank key gives null at once, without a loader.
        Assert.Null(await AddressablesManager.LoadAsset<Stream>(new(" ")));
        Task<Stream?>[] asked = [Ask(), Ask()];
        var film = new MemoryStream();
        // Single() throws unless the two requests began exactly one load.
        _loads.Single().SetResult(film);
        _loop.StepUntil(() => asked.All(it => it.IsCompleted), 0.1f);
        Assert.Equal([film, film, film], [await asked[0], await asked[1], await Ask()]);
        AddressablesManager.ReleaseAsset(_film);
        // Releasing has closed the stream itself, so the next request must call the loader again.
        Assert.False(film.CanRead);
        Ask().Forget();
        Assert.Equal(2, _loads.Count);
    }

    [Fact]
    public async Task A_failure_gives_none_to_all_and_the_next_tries_at_once()
    {
        Task<Stream?>[] asked = [Ask(), Ask()];
        _loads.Single().SetException(new IOException());
        _loop.StepUntil(() => asked.All(it => it.IsCompleted), 0.1f);
        Assert.Equal([null, null], await Task.WhenAll(asked));
        Ask().Forget();
        Assert.Equal(2, _loads.Count);
    }

    [Fact]
    public void A_load_that_hangs_is_begun_anew_once_for_all_who_wait()
    {
        Task<Stream?>[] asked = [Ask(), Ask(), Ask()];
        new Player(_loop).Wait(3.9f);
        Assert.Single(_loads);
        // The second load begins between 3.9 and 4.2 seconds, and three waiting requests add one
        // load, not three.
        new Player(_loop).Wait(0.3f);
        Assert.Equal(2, _loads.Count);
        _loads[1].SetResult(new MemoryStream());
        _loop.StepUntil(() => asked[1].IsCompleted && asked[2].IsCompleted, 0.1f);
    }

    Task<Stream?> Ask() => AddressablesManager.LoadAsset<Stream>(_film);
}
