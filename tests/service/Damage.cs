using System.Text;
using System.Text.RegularExpressions;
using Wendlow.Server;

namespace Tests.Service;

/// What disks and people do to a world's file while it is closed.
static class Damage
{
    public static void Halve(string file) => File.WriteAllBytes(file, File.ReadAllBytes(file)[..(int)(new FileInfo(file).Length / 2)]);

    public static void Replace(string file, string text, string by)
    {
        var content = File.ReadAllText(file, Encoding.Latin1);
        Assert.Contains(text, content, StringComparison.Ordinal);
        File.WriteAllText(file, content.Replace(text, by), Encoding.Latin1);
    }

    /// Changes the last letter in one of the places where the text stands, counted from 0.
    public static void Misspell(string file, string text, int place)
    {
        var content = File.ReadAllBytes(file);
        content[Regex.Matches(Encoding.Latin1.GetString(content), Regex.Escape(text))[place].Index + text.Length - 1]++;
        File.WriteAllBytes(file, content);
    }

    public static void Run(string file, string sql)
    {
        using var connection = Inspection.Connect(file);
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
