using System.Text;
using Tests.Service;

namespace Tests.Extensions;

public sealed class VideoTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly OlvixVideoPlayerPro _video = Scene.Current.Add(new OlvixVideoPlayerProView()).VideoPlayer;
    readonly List<string> _told = [];

    public VideoTests()
    {
        _player = new(_loop);
        _video.Active = true;
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_intro_comes_from_the_service_plays_for_ten_seconds_and_leaves_nothing_behind()
    {
        World world = null!;
        _loop.Run(async () => world = await Game.Outside(Task.Run(() => World.Start())));
        var address = world.Connection.IntroFilmAddress;
        Prepare(address);
        _loop.Run(() => Game.Outside(Task.Run(() => world.DisposeAsync().AsTask())));
        Assert.True(VideoDownloader.IsVideoCached(address));

        Play();
        _player.Wait(1);
        var early = Middle();
        _player.Wait(8);
        Assert.NotEqual(early, Middle());
        Assert.Equal(["started"], _told);
        _player.Wait(2);
        Assert.Equal(["started", "ended"], _told);
        _loop.Run(_video.Hide);
        Assert.False(_video.Alive || VideoDownloader.IsVideoCached(address));
    }

    [Fact]
    public void A_damaged_film_is_not_kept_when_a_media_reference_named_it()
    {
        using var server = Serving([1, 2, 3]);
        _video.SetVideoSource(new MediaReference(new(server.Address)));
        _loop.Run(_video.PrepareMedia);
        Play();
        Assert.Equal(["DecodeFailed"], _told);
        Assert.False(VideoDownloader.IsVideoCached(server.Address));
    }

    [Fact]
    public void A_file_that_cannot_be_written_is_no_fault_of_the_line()
    {
        using var server = Serving([1, 2, 3]);
        var download = VideoDownloader.CreateRequest(server.Address);
        Directory.CreateDirectory(download.DestinationFilePath);
        download.StartDownload();
        _loop.StepUntil(() => download.DownloadFailed);
        Directory.Delete(download.DestinationFilePath);
        Assert.Equal(VideoDownloader.RequestResult.DataProcessingError, download.RequestStatus);
    }

    [Fact]
    public void A_click_anywhere_skips_it_and_it_ends_only_once()
    {
        using var server = Serving(FilmOf(seconds: 10));
        _loop.Resize(new(1600, 900));
        Prepare(server.Address);
        Play();
        _player.Wait(1);
        _player.Tap(new Vector2(1400, 0));
        _player.Wait(1);
        Assert.Equal(["started", "ended"], _told);
        _video.OnFinished();
        _player.Wait(12);
        Assert.Equal(2, _told.Count);
    }

    [Theory]
    [InlineData("404 Not Found", "", "LoadFailed")]
    [InlineData("200 OK", "", "DecodeFailed")]
    [InlineData("200 OK", "<html>Sorry</html>", "DecodeFailed")]
    [InlineData("200 OK", """{"v":"5.7.0","fr":60,"ip":0,"op":600,"w":10""", "DecodeFailed")]
    public void A_missing_or_damaged_film_fails_and_is_not_kept(string head, string body, string reason)
    {
        using var server = new SmallServer(head, Encoding.UTF8.GetBytes(body));
        Prepare(server.Address);
        Play();
        Assert.Equal([reason], _told);
        Assert.False(VideoDownloader.IsVideoCached(server.Address));
        _loop.Run(_video.Hide);
        Assert.False(_video.Alive);
    }

    [Fact]
    public void An_endless_film_is_cut_off()
    {
        using var server = Serving(FilmOf(seconds: 1e9));
        Prepare(server.Address, stream: true);
        Assert.Equal(0, server.Calls);
        Play();
        // No film plays longer than 30 seconds.
        _player.Wait(31);
        Assert.Equal(["started", "ended"], _told);
    }

    [Fact]
    public void Without_a_source_there_is_nothing_to_play()
    {
        _loop.Run(async () => Assert.False(await _video.PrepareMedia()));
        Play();
        Assert.Equal(["No prepared media found."], _told);
    }

    [Fact]
    public void A_paused_film_stands_and_goes_on()
    {
        _loop.Run(async () => _video.SetVideoSource((await Film.FromBytes(FilmOf(seconds: 2)))!));
        _loop.Run(_video.PrepareMedia);
        Play();
        _player.Wait(1);
        _video.Pause();
        _player.Wait(5);
        Assert.InRange(_video.Frame, 55, 65);
        _video.Play(onEnded: () => _told.Add("ended at last"));
        _player.Wait(2);
        Assert.Equal(["started", "ended at last"], _told);
    }

    [Fact]
    public void All_who_ask_for_an_address_share_one_download_and_later_ones_find_the_file()
    {
        using var server = Serving([1, 2, 3]);
        VideoDownloader Ask()
        {
            var download = VideoDownloader.CreateRequest(server.Address).OnCompleteAction(_told.Add);
            download.StartDownload();
            return download;
        }
        Assert.Same(Ask(), Ask());
        _loop.StepUntil(() => _told.Count == 2);
        Ask();
        Assert.Equal((3, 1), (_told.Count, server.Calls));
        Assert.Equal([1, 2, 3], File.ReadAllBytes(Assert.Single(_told.Distinct())));
        Assert.Equal(VideoDownloader.GetIdentifierFromURL("a?"), VideoDownloader.GetIdentifierFromURL("aé"));
        Assert.Throws<ArgumentNullException>(() => VideoDownloader.CreateRequest(""));
    }

    static byte[] FilmOf(double seconds) => Encoding.UTF8.GetBytes($$"""{"v":"5.7.0","fr":60,"ip":0,"op":{{seconds * 60:0}},"w":90,"h":160,"layers":[]}""");

    static SmallServer Serving(byte[] file) => new("200 OK", file);

    static SKColor Middle()
    {
        using var shot = Window.Shot();
        using var pixels = SKBitmap.FromImage(shot);
        return pixels.GetPixel(shot.Width / 2, shot.Height / 4);
    }

    void Prepare(string address, bool stream = false)
    {
        _video.SetVideoSource(address, stream);
        _loop.Run(async () => Assert.True(await _video.PrepareMedia()));
    }

    void Play()
    {
        _video.Play(() => _told.Add("started"), () => _told.Add("ended"), _told.Add);
        _loop.StepUntil(() => _told.Count > 0);
    }
}
