using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Pallmere.Content.Tests;

/// <summary>Tests that classes which the game doesn't use are marked, so that nobody repairs them by mistake.</summary>
public sealed partial class SpareTests
{
    private static readonly Type[] Assemblies =
        [typeof(SpareAttribute), typeof(AssetInstaller), typeof(CoreJwtToken), typeof(Pipeline.DavoStageData), typeof(BaseCompleteCondition)];

    // The behaviour of a clip names its clip, even if no film or lesson has one.
    [GeneratedRegex(@"//.*|Behaviour<\w+>|\b(class|struct|record|interface|enum) \w+|\b(public|internal|protected|private) \w+(?=\()")]
    private static partial Regex Declarations { get; }

    [GeneratedRegex("""(?<=<Screen view=")\w+""")]
    private static partial Regex ScreenViews { get; }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Words { get; }

    [Fact]
    public void A_piece_is_marked_as_spare_as_long_as_nothing_is_built_with_it()
    {
        var (declared, used) = FindNames();
        var pieces = Assemblies.SelectMany(type => type.Assembly.GetTypes()).Where(type => IsPiece(type) && declared.Contains(NameOf(type)));

        var found = pieces.ToLookup(
            type => (IsUsed: used.Contains(NameOf(type)), IsMarked: type.IsDefined(typeof(SpareAttribute), false)));

        Assert.Equal([], found[(IsUsed: true, IsMarked: true)].Select(type => $"{type.Name} is in use: remove its [Spare]"));
        Assert.Equal([], found[(IsUsed: false, IsMarked: false)].Select(type => $"Nothing uses {type.Name}: mark it as [Spare], or delete it"));
    }

    // Returns whether a type is a part that can be used. Extension classes are used without their own name, attributes without their
    // ending, and records can also be used by reading them from a file.
    private static bool IsPiece(Type type) =>
        type is { IsClass: true, IsNested: false }
        && (!type.IsAbstract || type.IsSealed)
        && !type.IsDefined(typeof(ExtensionAttribute), false)
        && !typeof(Attribute).IsAssignableFrom(type)
        && !typeof(Exception).IsAssignableFrom(type)
        && type.GetMethod("<Clone>$") == null;

    private static string NameOf(Type type) => type.Name.Split('`')[0];

    /// <summary>Generated code isn't declared in any source file.</summary>
    private static (HashSet<string> Declared, HashSet<string> Used) FindNames()
    {
        var declared = new HashSet<string>();
        var used = new HashSet<string>();
        var views = new List<(string Screen, string View)>();
        foreach (var file in Directory.EnumerateFiles(FindSource(), "*", SearchOption.AllDirectories))
        {
            var isCode = file.EndsWith(".cs", StringComparison.Ordinal);
            if ((!isCode && !file.EndsWith(".xml", StringComparison.Ordinal)) || file.Contains("/obj/") || file.Contains("/bin/"))
                continue;
            var text = File.ReadAllText(file);
            if (!isCode && ScreenViews.Match(text) is { Success: true } view)
            {
                views.Add((Path.GetFileNameWithoutExtension(file), view.Value));
                text = text.Remove(view.Index, view.Length);
            }

            used.UnionWith(Words.Matches(isCode ? Declarations.Replace(text, "") : text).Select(word => word.Value));
            if (isCode)
                declared.UnionWith(Declarations.Matches(text).Select(declaration => declaration.Value.Split(' ')[^1]));
        }

        // A view is used if something opens its screen, which has the name of its file.
        used.UnionWith(views.FindAll(screen => used.Contains(screen.Screen)).ConvertAll(static screen => screen.View));
        return (declared, used);
    }

    private static string FindSource()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Pallmere.slnx")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The tests run outside of the source.");
        return Path.Combine(folder.FullName, "src");
    }
}
