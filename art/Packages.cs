using System.ComponentModel;
using System.Diagnostics;

namespace Workshop;

/// The npm packages beside the content, from which icons, flags and fonts are taken.
sealed class Packages
{
    readonly string _modules;
    readonly JsonElement _locked;

    public Packages(string folder)
    {
        _modules = Path.Combine(folder, "node_modules");
        var wanted = File.ReadAllText(Path.Combine(folder, "package-lock.json"));
        _locked = JsonDocument.Parse(wanted).RootElement.GetProperty("packages");

        // npm replaces the folder as a whole, so the copy vanishes with whatever it fetched before.
        var fetched = Path.Combine(_modules, ".fetched.json");
        if (File.Exists(fetched) && File.ReadAllText(fetched) == wanted)
            return;
        Fetch(folder);
        File.WriteAllText(fetched, wanted);
    }

    public string Version(string package) => _locked.GetProperty("node_modules/" + package).GetProperty("version").GetString()!;

    public string Find(string package, string file) => Path.Combine(_modules, package, file);

    /// A file that ships as it is.
    public Piece Whole(string package, string file, string name) => new(name, Version(package), () => File.ReadAllBytes(Find(package, file)));

    static void Fetch(string folder)
    {
        const string Install = "ci --ignore-scripts --no-audit --no-fund --loglevel=error";
        // On Windows npm is a script, which finds its program only when the shell starts it.
        var windows = OperatingSystem.IsWindows();
        var start = new ProcessStartInfo(windows ? "cmd.exe" : "npm", windows ? $"/c npm {Install}" : Install)
        {
            WorkingDirectory = folder,
            RedirectStandardError = true,
        };
        try
        {
            using var npm = Process.Start(start)!;
            var said = npm.StandardError.ReadToEnd().Replace("npm error ", "").ReplaceLineEndings(" ").Trim();
            npm.WaitForExit();
            if (npm.ExitCode != 0)
                throw new Fault($"npm could not fetch the pictures: {(said.Length > 300 ? said[..300] + "…" : said)}");
        }
        catch (Win32Exception)
        {
            throw new Fault("The pictures come from npm packages, but npm is not installed. Install Node.js and build again.");
        }
    }
}
