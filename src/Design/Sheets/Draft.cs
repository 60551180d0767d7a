using System.Diagnostics;
using Pallmere.Engine.Assets;

namespace Pallmere.Design;

/// <summary>Runs the sheets once and writes their results to the open asset store.</summary>
public sealed partial class Draft
{
    private const string DataFolder = "Assets/Content/Data";

    private static Draft? _current;

    private readonly PriorityQueue<(Place? Place, Action Run), (Phase Phase, int Number)> _steps = new();
    private readonly Dictionary<int, string> _owners = [];
    private readonly HashSet<string> _names = [];
    private Place? _running;
    private int _stepCount;

    private Draft() { }

    public static Draft Current => _current ?? throw new InvalidOperationException("Words can only be used while the sheets are written.");

    /// <summary>Returns the game's sheets, sorted by name.</summary>
    public static IEnumerable<ISheet> AllSheets => typeof(Draft).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(ISheet)))
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (ISheet)Activator.CreateInstance(type)!);

    public static IIdToDataService Registry => IdToDataService.Instance;

    /// <summary>The line of a sheet that is being carried out.</summary>
    internal Place? Here => _running ?? Place.In(new StackTrace(fNeedFileInfo: true));

    /// <summary>
    /// Fills the asset store, which must be open and empty. It throws a <see cref="DesignException"/> for a mistake in a sheet.
    /// </summary>
    public static void Write(IEnumerable<ISheet> sheets)
    {
        using var errors = new ErrorTrap();
        var draft = _current = new Draft();
        try
        {
            draft.Run(sheets, errors);
        }
        finally
        {
            _current = null;
        }
    }

    /// <summary>Stores an asset that isn't in the folder of a stage.</summary>
    public static T Create<T>(T asset, string folder, string name) where T : ConfiguredAsset
    {
        RuntimeEditorCode.CreateAsset(asset, $"{DataFolder}/{folder}/{name}.asset");
        return asset;
    }

    public void Later(Phase phase, Action step) => _steps.Enqueue((Here, step), (phase, _stepCount++));

    /// <summary>Reserves the path and its id, or the given id, so that nothing else can use them.</summary>
    public EntityId Claim(string path, EntityId id = default)
    {
        if (!_names.Add(path))
            throw new DesignException($"\"{path}\" is declared twice.");
        id = id.IsValid ? id : DesignIds.Of(path);
        if (ZavirazozAzureduvService.IsDefinedInEnum(id.Key) || (Enum.GetName((Key)id.Key) ?? path) != path)
            throw new DesignException($"The id {id.Key} of \"{path}\" belongs to a member of an enumeration.");
        return _owners.TryAdd(id.Key, path) ? id : throw new DesignException($"\"{path}\" has the same id as \"{_owners[id.Key]}\".");
    }

    /// <summary>
    /// Checks that an id exists. It is needed for ids that records contain as plain numbers, where nothing else would notice a missing one.
    /// </summary>
    public void Require(int id) => Later(Phase.Checks, () =>
    {
        if (!_owners.ContainsKey(id))
            throw Undeclared(id);
    });

    internal static DesignException Undeclared(int id) => new($"\"{DesignIds.NameOf(id)}\" is used, but no sheet declares it.");

    private void Run(IEnumerable<ISheet> sheets, ErrorTrap errors)
    {
        CreateEmptyAssets();
        ZavirazozAzureduvService.InitEnumMapping();
        foreach (var sheet in sheets)
            errors.Run(null, sheet.Write);
        Later(Phase.Entities, NumberEntries);
        Later(Phase.Checks, RefuseSharedIds);

        while (_steps.TryDequeue(out var step, out _))
        {
            _running = step.Place;
            errors.Run(step.Place, () =>
            {
                step.Run();
                if (Registry.PendingKeys.Count > 0)
                    throw Undeclared(Registry.PendingKeys.First());
            });
        }
    }
}
