namespace Tests.Storage;

public sealed class FilesTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_file_is_written_as_a_whole_or_not_at_all()
    {
        var path = Path.Combine(Files.Data, "new", "folder", "file");
        _loop.Run(async () =>
        {
            Assert.Null(await Files.Read(path));
            await Files.Write(path, [1, 2, 3]);
            await Game.Outside(Assert.ThrowsAsync<IOException>(() => Files.Replace(path, async file =>
            {
                await file.WriteAsync(new byte[] { 9 });
                throw new IOException("power cut");
            })));
            Assert.Equal([1, 2, 3], await Files.Read(path));
        });
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void Files_of_a_loop_without_a_place_of_its_own_go_with_it()
    {
        var path = Path.Combine(Files.Data, "file");
        _loop.Run(() => Files.Write(path, [1]));
        _loop.Dispose();
        Assert.False(File.Exists(path));
    }

    [Fact]
    public void One_program_at_a_time_has_the_folder()
    {
        using (Files.Claim())
            Assert.Null(Files.Claim());
        using var next = Files.Claim();
        Assert.NotNull(next);
    }
}
