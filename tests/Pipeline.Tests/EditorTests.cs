// One process has one asset store.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Pallmere.Pipeline.Tests;

/// <summary>
/// The base class of tests with an open, empty asset store. An error in the log fails the test, unless the test removes it.
/// </summary>
public abstract class EditorTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so this still holds the handler from
    /// before the test, which Dispose puts back.
    /// </summary>
    private readonly Action<LogLevel, string, Exception?> _log = Log.Written;
    private readonly List<string> _errors = [];

    protected EditorTests()
    {
        // Collects errors and anything more severe as plain text, in the order they are written.
        // Lower levels are dropped.
        Log.Written = (level, text, _) => _errors.AddRange(level >= LogLevel.Error ? [text] : []);
        DavoEnumMapping.Init();
    }

    /// <summary>
    /// Asks for the instance at each use instead of keeping it, because it belongs to the store
    /// that is open at that moment.
    /// </summary>
    protected static IIdToDataService Registry => IdToDataService.Instance;

    protected static EntityId Home => EntityIdConstants.HomeStage;

    /// <summary>
    /// Opened by an initializer, and therefore before the body of this constructor and of those in
    /// derived classes. Initializers of derived classes run even earlier, when no store is open
    /// yet.
    /// </summary>
    protected AssetStore Store { get; } = AssetStore.Open();

    public void Dispose()
    {
        // The store closes while errors are still collected, so one logged on closing fails the
        // test too. The old handler returns before the assertion, which may throw and would
        // otherwise leave this test's handler to the next one.
        Store.Dispose();
        Log.Written = _log;
        Assert.Empty(_errors);
    }

    protected static T Create<T>(T asset, string name) where T : ConfiguredAsset
    {
        RuntimeEditorCode.CreateAsset(asset, $"Assets/{name}.asset");
        return asset;
    }

    /// <summary>
    /// The asset is named after its key and must be entered in the registry by hand, since creating
    /// it in the store is a separate step. Marking the cache as dirty lets look-ups by group or
    /// archetype find it.
    /// </summary>
    protected static T AddKey<T>(Key key, params Group[] groups) where T : ZoneKeyData, new()
    {
        var asset = Create(new T { Id = (int)key, Groups = [.. groups] }, key.ToString());
        Registry.AddData(asset.Id, asset, shouldDirtyCache: true);
        return asset;
    }

    protected static T AddEntity<T>(int id, string name) where T : EntityConfigData, new()
    {
        var asset = Create(new T(), name);
        asset.SetId(id);
        Registry.AddData(id, asset, shouldDirtyCache: true);
        return asset;
    }

    /// <param name="rows">The rows from y = 0 on. The digit of each cell is its group.</param>
    protected static DavoStageData AddStage(string name, EntityId id, params string[] rows)
    {
        // The width comes from the first row, so there must be at least one row and all must be
        // equally long.
        var meta = new StageMetaData { StageId = id, Size = (rows[0].Length, rows.Length), PreviousStage = id == Home ? default : Home };
        // Joins the rows into one list, in which cell (x, y) has the index y * width + x. The rows
        // "12" and "34" become the groups 1, 2, 3, 4. A 0 gives group 0, which some tests use as
        // an invalid one.
        var data = new DavoStageData(meta) { UnveilGroups = [.. string.Concat(rows).Select(digit => new UnveilGroupId(digit - '0'))] };
        RuntimeEditorCode.CreateAsset(meta, SharedDataPath.GetStageMetaDataFilePath(name));
        RuntimeEditorCode.CreateAsset(data, SharedDataPath.GetDavoStageDataFilePath(name));
        Registry.AddData(id.Key, meta, shouldDirtyCache: true);
        data.UpdateCache();
        return data;
    }

    protected static T AddQuest<T>(T quest, string stage, string name) where T : BaseQuestData
    {
        // The quest must already have its id. The folder depends on the stage and on the static
        // type T, so pass the quest as its concrete type.
        RuntimeEditorCode.CreateAsset(quest, $"{SharedDataPath.GetStageQuestFolder<T>(stage)}/{name}.asset");
        Registry.AddData(quest.Id.Key, quest, shouldDirtyCache: true);
        return quest;
    }

    /// <summary>
    /// Neither the position nor the group is compared with the grid here, which lets tests place
    /// objects wrongly on purpose.
    /// </summary>
    protected static void Place(DavoStageData stage, int id, Key type, int x = 0, int y = 0, int group = 1, int turn = 0) =>
        stage.WorldObjects.Append(new() { EntityId = new(id), X = x, Y = y, UnveilAreaId = new(group), FootprintRotation = turn }, type);

    /// <summary>
    /// Accepts an exception of any type, but the whole message must match to the letter.
    /// </summary>
    protected static void Fails(string message, Action action) => Assert.Equal(message, Assert.ThrowsAny<Exception>(action).Message);

    protected void Logged(params string[] errors)
    {
        // Compares all errors so far, in order. Clearing them afterwards is what lets Dispose
        // pass, and without arguments the call asserts that there were none.
        Assert.Equal(errors, _errors);
        _errors.Clear();
    }
}
