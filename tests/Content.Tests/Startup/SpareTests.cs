using System.Text.RegularExpressions;

namespace Pallmere.Content.Tests;

/// <summary>Components, assets and conditions are what content puts a game together from. Those that it leaves lie marked.</summary>
public sealed partial class SpareTests
{
    private static readonly Type[] Pieces = [typeof(Component), typeof(ConfiguredAsset), typeof(BaseCompleteCondition)];

    [GeneratedRegex(@"//.*|\b(class|struct|record|interface|enum) \w+|\b(public|internal|protected|private) \w+(?=\()")]
    private static partial Regex Declarations { get; }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Words { get; }

    [Fact]
    public void A_piece_is_marked_as_spare_as_long_as_nothing_is_built_with_it()
    {
        var used = FindUsedNames();
        var pieces = new[] { typeof(BaseCompleteCondition), typeof(SpareAttribute) }
            .SelectMany(type => type.Assembly.GetTypes())
            .Where(type => !type.IsAbstract && !type.IsNested && Pieces.Any(piece => piece.IsAssignableFrom(type)));

        var found = pieces.ToLookup(
            type => (IsUsed: used.Contains(type.Name.Split('`')[0]), IsMarked: type.IsDefined(typeof(SpareAttribute), false)));

        Assert.Equal([], found[(IsUsed: true, IsMarked: true)].Select(type => $"{type.Name} is in use: remove its [Spare]"));
        Assert.Equal([], found[(IsUsed: false, IsMarked: false)].Select(type => $"Nothing uses {type.Name}: mark it as [Spare], or delete it"));
    }

    private static HashSet<string> FindUsedNames()
    {
        var names = new HashSet<string>();
        foreach (var file in Directory.EnumerateFiles(FindSource(), "*", SearchOption.AllDirectories))
        {
            var isCode = file.EndsWith(".cs", StringComparison.Ordinal);
            if ((!isCode && !file.EndsWith(".xml", StringComparison.Ordinal)) || file.Contains("/obj/") || file.Contains("/bin/"))
                continue;
            var text = File.ReadAllText(file);
            names.UnionWith(Words.Matches(isCode ? Declarations.Replace(text, "") : text).Select(word => word.Value));
        }

        return names;
    }

    private static string FindSource()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Pallmere.slnx")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The tests run outside of the source.");
        return Path.Combine(folder.FullName, "src");
    }
}
