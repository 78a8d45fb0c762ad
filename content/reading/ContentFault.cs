namespace Wendlow.Content;

/// Something is wrong in a content file. The message is one line that leads whoever wrote the file to the spot.
public sealed class ContentFault(string file, int line, string record, string field, string what)
    : Exception($"{file}, line {line}{(record == "" ? "" : $", {record}")}{(field == "" ? "" : $", \"{field}\"")}: {what}");
