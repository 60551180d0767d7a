using System.Globalization;

namespace Pallmere.Design;

/// <summary>Exports the game's sheets into the given folder. The build of Content runs it.</summary>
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
            // In the form that a build takes for an error. What isn't a sheet's own fault also says where it was thrown.
            var origin = mistake.InnerException?.StackTrace?.Split('\n').Take(3).Select(frame => frame.Trim()) ?? [];
            var text = string.Join(" ", origin.Prepend(mistake.Message)).ReplaceLineEndings(" ");
            Console.Error.WriteLine($"{mistake.Place?.ToString() ?? "Design"}: error DESIGN: {text}");
            return 1;
        }
    }

    /// <summary>Leaves unchanged files alone, so that nothing is compiled again for them.</summary>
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
