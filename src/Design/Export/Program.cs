using System.Globalization;

namespace Pallmere.Design;

/// <summary>Exports the game's sheets to the given folder. It runs when Content is built.</summary>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments is not [var folder])
        {
            Console.Error.WriteLine("Usage: dotnet Pallmere.Design.dll FOLDER");
            return 2;
        }

        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        try
        {
            Store(Exporter.Export(Draft.AllSheets), folder);
            return 0;
        }
        catch (DesignException mistake)
        {
            // The message has the format of a compiler error, so that the build shows it as one. If the mistake isn't in the sheet itself,
            // it also contains the place where the exception was thrown.
            var origin = mistake.InnerException?.StackTrace?.Split('\n').Take(3).Select(frame => frame.Trim()) ?? [];
            var text = string.Join(" ", origin.Prepend(mistake.Message)).ReplaceLineEndings(" ");
            Console.Error.WriteLine($"{mistake.Place?.ToString() ?? "Design"}: error DESIGN: {text}");
            return 1;
        }
    }

    /// <summary>Writes the documents. Unchanged files aren't written, so that nothing is compiled again because of them.</summary>
    private static void Store(IReadOnlyDictionary<string, byte[]> documents, string folder)
    {
        var files = documents.ToDictionary(document => Path.GetFullPath(Path.Combine(folder, document.Key)), document => document.Value);
        foreach (var old in Directory.CreateDirectory(folder).GetFiles("*", SearchOption.AllDirectories)
            .Where(x => !files.ContainsKey(x.FullName)))
        {
            old.Delete();
        }

        foreach (var (path, bytes) in files.Where(file => !File.Exists(file.Key) || !File.ReadAllBytes(file.Key).SequenceEqual(file.Value)))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using var file = File.Create(path);
            file.Write(bytes);
        }
    }
}
