namespace Gallery;

/// Writes every sample as two pictures, of a tall and of a wide window, without opening one, and names the texts that lack room.
static class Pictures
{
    static readonly (string Name, Vector2 Size)[] Windows = [("tall", new(540, 1170)), ("wide", new(1280, 800))];

    public static int Write(Sample[] samples, string folder)
    {
        Directory.CreateDirectory(folder);
        var failed = 0;
        foreach (var sample in samples)
            foreach (var (name, size) in Windows)
                if (!Write(sample, size, Path.Combine(folder, $"{sample.Group} {sample.Name} {name}.png".Replace(' ', '-').ToLowerInvariant())))
                    failed++;
        Console.WriteLine($"{samples.Length * Windows.Length - failed} pictures written, {failed} failed");
        return failed == 0 ? 0 : 1;
    }

    /// Hands over the picture of a sample, and gives the errors that were logged on the way.
    public static IReadOnlyList<LogLine> Take(Sample sample, Vector2 size, Action<SKImage> use)
    {
        using var loop = new GameLoop();
        var errors = new List<LogLine>();
        loop.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                errors.Add(line);
        };
        loop.Resize(size);
        var made = sample.Make();
        Scene.Current.Add(new Node2D { Children = [new Table(), made] });
        // What moves in comes to rest.
        var end = loop.Time + ((made as ILongSample)?.Seconds ?? 1.5);
        loop.StepUntil(() => loop.Time >= end);
        using var picture = Window.Shot();
        use(picture);
        return [.. errors];
    }

    static bool Write(Sample sample, Vector2 size, string file)
    {
        var errors = Take(sample, size, picture =>
        {
            using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
            File.WriteAllBytes(file, data.ToArray());
            foreach (var text in Scene.Current.FindAll<Label>(hidden: false).Where(it => it.Overflows).Select(it => it.Text).Distinct())
                Console.WriteLine($"{Path.GetFileName(file)} is tight for: {text}");
        });
        foreach (var error in errors)
            Console.WriteLine($"{sample.Title}: {error}");
        return errors.Count == 0;
    }
}
