/*
 * Checks the loading, sharing and release of pictures, from the caches up to the images that show
 * them. A small server answers with fixed bytes and counts its calls, which tells whether a load
 * went past the caches. BackgroundImageCache counts holders by address: a LoadImage is matched by
 * an UnloadImage, and the last one destroys the picture. The images on the scene take and give
 * back such holds themselves as they are given an address, hidden or destroyed. Asynchronous tests
 * run on the loop, while the others step it until a picture appears.
 */
namespace Tests.UiFlow;

public sealed class LoadedPicturesTests : IDisposable
{
    /// <summary>
    /// Four wide and two high, so that a width of 4 tells this picture from the others.
    /// </summary>
    static readonly byte[] Red = Picture.Drawn(4, 2, canvas => canvas.Clear(SKColors.Red)).Face.Encode(SKEncodedImageFormat.Png, 100).ToArray();

    readonly GameLoop _loop = new();
    readonly SmallServer _server = new("200 OK", Red);
    readonly List<string> _log = [];

    public LoadedPicturesTests()
    {
        Directory.CreateDirectory(Files.Data);
        Directory.CreateDirectory(Files.Cache);
        _loop.Logged += line => _log.Add(line.Text);
    }

    public void Dispose()
    {
        _server.Dispose();
        _loop.Dispose();
    }

    [Fact]
    public void One_load_serves_all_who_ask_and_the_last_holder_ends_it() => _loop.Run(async () =>
    {
        var cache = new BackgroundImageCache(cacheLocally: false);
        var first = cache.LoadImage(_server.Address);
        var second = cache.LoadImage(_server.Address);
        // This gives back one of two holds while the load is still on its way, and the other keeps
        // it going. GetSprite below takes no hold, so one more UnloadImage is the last.
        cache.UnloadImage(_server.Address);
        var picture = (await second)!;
        Assert.Same(picture, await first);
        Assert.Equal((4, 1), (picture.Width, _server.Calls));
        Assert.Same(picture, cache.GetSprite(_server.Address));
        cache.UnloadImage(_server.Address);
        Assert.False(picture.Alive);
        Assert.Null(cache.GetSprite(_server.Address));
    });

    [Fact]
    public void Whoever_leaves_and_comes_back_finds_the_same_load() => _loop.Run(async () =>
    {
        var cache = new BackgroundImageCache(cacheLocally: false);
        var first = cache.LoadImage(_server.Address);
        // With no holder left the load is not dropped at once, so the second call joins it and the
        // server is asked only once.
        cache.UnloadImage(_server.Address);
        var second = cache.LoadImage(_server.Address);
        Assert.True((await second)!.Alive);
        Assert.Same(await first, await second);
        Assert.Equal(1, _server.Calls);
    });

    [Fact]
    public void A_picture_on_the_disk_needs_no_server_unless_it_is_damaged() => _loop.Run(async () =>
    {
        var address = _server.Address + "city.png?v=2";
        // Each load uses a new cache, so nothing can come from memory: the second must find the
        // file.
        await new BackgroundImageCache(cacheLocally: true).LoadImage(address);
        Assert.NotNull(await new BackgroundImageCache(cacheLocally: true).LoadImage(address));
        Assert.Equal(1, _server.Calls);
        var file = Assert.Single(Directory.GetFiles(Files.Cache));
        Assert.EndsWith(".png", file);
        // The damaged file is fetched again and overwritten; the equal length indicates that the
        // bytes are stored as they came.
        File.WriteAllText(file, "<html>");
        Assert.NotNull(await new BackgroundImageCache(cacheLocally: true).LoadImage(address));
        Assert.Equal((2, Red.Length), (_server.Calls, (int)new FileInfo(file).Length));
    });

    [Theory]
    [InlineData("", "Image data is null or empty.")]
    [InlineData("<html>", "Failed to load image data into texture.")]
    public void The_log_says_what_was_wrong_with_a_small_picture(string body, string reason) => _loop.Run(async () =>
    {
        using var server = new SmallServer("200 OK", System.Text.Encoding.UTF8.GetBytes(body));
        Assert.Null(await ImageLoader.Instance.GetSpriteAsync(server.Address));
        Assert.Equal($"Error loading sprite from {server.Address}: {reason}", Assert.Single(_log));
    });

    [Fact]
    public void A_picture_can_be_made_smaller_or_cut_by_a_mask() => _loop.Run(async () =>
    {
        var mask = Path.Combine(Files.Data, "mask.png");
        var leftHalf = Picture.Drawn(4, 2, canvas => canvas.DrawRect(0, 0, 2, 2, Brush.Fill(SKColors.Red)));
        File.WriteAllBytes(mask, leftHalf.Face.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        var cache = new BackgroundImageCache(cacheLocally: true);
        var small = (await cache.LoadImage(_server.Address, maxSize: 9))!;
        // A square, whose side is the power of two nearest to 9.
        Assert.Equal((8, 8), (small.Width, small.Height));
        Assert.StartsWith("file://", cache.GetUrl(_server.Address));
        Assert.Null(await cache.LoadMaskedImage(_server.Address, "file://" + mask + ".lost"));
        var cut = (await cache.LoadMaskedImage(_server.Address, "file://" + mask))!;
        // The mask is filled for x 0 and 1 only, so pixel 0 stays opaque and pixel 3 becomes
        // clear.
        Assert.Equal((1, 0), (cut.AlphaAt(0, 0), cut.AlphaAt(3, 0)));
        Assert.Same(cut, cache.GetSprite(_server.Address));
    });

    [Fact]
    public void A_failed_load_gives_nothing_and_the_next_one_tries_again() => _loop.Run(async () =>
    {
        using var broken = new SmallServer("200 OK", "<html>"u8.ToArray());
        var told = new List<string>();
        var cache = new BackgroundImageCache(cacheLocally: true, customLog: told.Add);
        Assert.Null(await cache.LoadImage(broken.Address));
        Assert.Null(await cache.LoadImage(broken.Address));
        // A failure is not remembered: each load asks the server again and logs once, and the bad
        // bytes are not kept on the disk.
        Assert.Equal((2, 2), (broken.Calls, told.Count));
        Assert.Empty(Directory.GetFiles(Files.Cache));
        Assert.Null(await ImageLoader.Instance.GetSpriteAsync(broken.Address));
        Assert.Null(await ImageLoader.Instance.GetSpriteAsync(""));
    });

    [Fact]
    public void A_reused_row_shows_only_its_new_picture_and_holds_nothing_when_it_goes()
    {
        using var other = new SmallServer("200 OK",
            Picture.Drawn(9, 9, canvas => canvas.Clear(SKColors.Blue)).Face.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        var cache = new BackgroundImageCache(cacheLocally: false);
        var row = new LoadingBackgroundImage { LoadingStateChanger = new() };
        Scene.Current.Add(row);
        // The new picture is there at once, and the old one comes after it.
        _loop.Run(() => cache.LoadImage(other.Address));
        // The test takes a hold of its own on this picture too, so that it can wait for the late
        // load after the row has moved on.
        var late = cache.LoadImage(_server.Address);
        row.Init(cache, _server.Address);
        Assert.True(row.LoadingStateChanger.CurrentState);
        row.Init(cache, other.Address);
        // The old load ends after the row has changed its address and must not replace the picture
        // that is 9 wide.
        _loop.Run(() => late);
        // With the test's own holds given back, the row alone keeps its picture, so hiding it
        // empties the cache.
        cache.UnloadImage(other.Address);
        cache.UnloadImage(_server.Address);
        Assert.Equal(9, row.Picture!.Width);
        Assert.False(row.LoadingStateChanger.CurrentState);
        row.Active = false;
        Assert.Null(cache.GetSprite(other.Address));

        row.Active = true;
        row.Init(cache, _server.Address);
        _loop.StepUntil(() => row.Picture is { Alive: true });
        // A single call to the other server shows that the row did not fetch its earlier picture
        // again when it was shown.
        Assert.Equal((4, 1), (row.Picture!.Width, other.Calls));
        row.DestroyNow();
        Assert.Null(cache.GetSprite(_server.Address));
        Assert.Empty(_log);
    }

    [Fact]
    public void An_image_may_keep_its_picture_while_it_is_hidden_and_share_it()
    {
        var cache = new BackgroundImageCache(cacheLocally: false);
        var copy = new Image();
        var image = Scene.Current.Add(new LoadingBackgroundImage { Images = [copy], LoadOnEnable = false, UnloadOnDisable = false, Active = false });
        image.Init(cache, _server.Address);
        image.Active = true;
        // Init came while the image was hidden, and with LoadOnEnable off, showing it starts no
        // load; it takes another Init.
        _loop.Step();
        _loop.Step();
        Assert.False(image.IsImageLoaded());

        image.Init(cache, _server.Address);
        _loop.StepUntil(() => copy.Picture != null);
        image.Active = false;
        Assert.Same(image.Picture, cache.GetSprite(_server.Address));
        image.Active = true;
        Assert.Equal((true, 1), (copy.Picture!.Alive, _server.Calls));
        // Hiding kept the hold, so here it is destroying the image that gives it back.
        image.DestroyNow();
        Assert.Null(cache.GetSprite(_server.Address));
    }

    [Fact]
    public void Pictures_may_lie_beside_the_program() => _loop.Run(async () =>
    {
        const string Name = "beside.png";
        var file = Path.Combine(AppContext.BaseDirectory, Name);
        File.WriteAllBytes(file, Red);
        var cache = new BackgroundImageCache(loadFromStreamingAssets: true);
        await cache.LoadImageCoroutine(Name, default);
        // The file is gone before the picture is read, so it must be in memory by then.
        File.Delete(file);
        Assert.Equal(4, cache.GetSprite(Name)!.Width);
    });

    [Fact]
    public void A_small_picture_stays_until_its_last_consumer_has_left()
    {
        // ToArray makes the images once; otherwise each pass over the sequence would add two more
        // to the scene.
        var flags = Enumerable.Range(0, 2).Select(_ => Scene.Current.Add(new LoadableImage { Fallback = Picture.Shipped("globe-showing-europe-africa") }))
            .ToArray();
        foreach (var flag in flags)
            flag.SetImagePath(_server.Address);
        Assert.Same(flags[0].Fallback, flags[0].Picture);
        _loop.StepUntil(() => flags.All(flag => flag.Picture!.Width == 4));
        // Hiding one image gives back its own hold only. The second gives up the last one by
        // taking a null path, and its fallback returns.
        flags[0].Active = false;
        Assert.True(flags[1].Picture!.Alive);
        flags[1].SetImagePath(null);
        Assert.Null(ImageLoader.Instance.Find(_server.Address));
        Assert.Same(flags[1].Fallback, flags[1].Picture);
    }
}
