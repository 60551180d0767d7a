/*
 * Opens an asset store for each test, writes all sheets to it and uses the design through the
 * editor's properties, as an editing tool would.
 */
namespace Pallmere.Design.Tests;

public sealed class DesignEditorTests : IDisposable
{
    private readonly AssetStore _store = AssetStore.Open();

    public void Dispose() => _store.Dispose();

    [Fact]
    public void Every_table_is_there_and_a_standalone_record_changes_only_when_it_is_written()
    {
        Draft.Write(Draft.AllSheets);
        var editor = new DavoDesignEditor();
        Assert.All(typeof(DavoDesignEditor).GetProperties(), table => Assert.NotNull(table.GetValue(editor)));

        // The getter hands out a separate copy, so the added entry is missing when the property is
        // read again.
        var boat = editor.BoatConfig;
        boat.ScriptedOrdersByLevel.Add(new());
        Assert.Equal(boat.ScriptedOrdersByLevel.Count - 1, editor.BoatConfig.ScriptedOrdersByLevel.Count);

        // Saving first ensures that the dirty mark checked below comes from the assignment.
        _store.Save();
        editor.BoatConfig = boat;
        Assert.Equal(boat.ScriptedOrdersByLevel.Count, new DavoDesignEditor().BoatConfig.ScriptedOrdersByLevel.Count);
        Assert.True(_store.IsDirty(RuntimeEditorCode.LoadSingleton<ZoneBoatConfigWrapper>()));
        Assert.Throws<NotImplementedException>(editor.Save);
    }
}
