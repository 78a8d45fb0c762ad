using Wendlow.Content;

namespace Tests.Startup;

/// Content for a service that tells the game more than it has shipped with.
static class Served
{
    public static GameContent With(string setting, string json) =>
        With(folder => File.WriteAllText(Path.Combine(folder, "settings", "served.json"), $$"""{ "{{setting}}": {{json}} }"""));

    /// `change` gets the folder of a copy of the shipped files.
    public static GameContent With(Action<string> change)
    {
        var folder = Directory.CreateTempSubdirectory("content").FullName;
        try
        {
            foreach (var file in Directory.GetFiles(GameContent.Folder, "*.json", SearchOption.AllDirectories))
            {
                var copy = new FileInfo(Path.Combine(folder, Path.GetRelativePath(GameContent.Folder, file)));
                copy.Directory!.Create();
                File.Copy(file, copy.FullName);
            }
            change(folder);
            return GameContent.Load(folder);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
