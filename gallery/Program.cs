// The gallery shows every view on its own: in a window, or as pictures with `--out FOLDER`, and `--only WORD` for some of them.
// `--language de` shows them in another language.
string? After(string option) => args.SkipWhile(arg => arg != option).Skip(1).FirstOrDefault();

App.Id = "wendlow-gallery";
App.Name = "Wendlow";
var samples = Sample.All()
    .Where(sample => sample.Title.Contains(After("--only") ?? "", StringComparison.OrdinalIgnoreCase))
    .Select(sample => sample with { Language = After("--language") ?? sample.Language })
    .ToArray();

if (After("--out") is { } folder)
    return Pictures.Write(samples, folder);

using var loop = new GameLoop();
Files.BelongTo("Wendlow gallery");
return Window.Run(loop, () =>
{
    Scene.Current.Add(new GalleryView(samples));
    return Task.CompletedTask;
}, 1500, 960);
