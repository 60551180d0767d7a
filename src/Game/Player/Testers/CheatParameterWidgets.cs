/*
 * Provides the input controls with which a tester picks the parameter of a cheat. Activate hands a
 * widget its data source and starts Fetch, which asks for the entries through GetData and puts
 * them into one or more FilteredList objects when they arrive. GetCheatParameterValue is then read
 * when the cheat is to run, and null means that there is nothing usable yet. Since the entries may
 * come later, a list can be empty for a while.
 */
using System.Globalization;

namespace Pallmere.Game.Player;

public abstract class AbstractCheatParameterWidget : Component
{
    private CheatParametersGetDataDelegate? _getData;

    /// <summary>Returns the value for the cheat, or null while there is no valid one.</summary>
    public abstract object? GetCheatParameterValue();

    public void Activate(CheatParametersGetDataDelegate? getData)
    {
        _getData = getData;
        Fetch();
    }

    protected virtual void Fetch() { }

    /// <summary>
    /// Without a data source, show isn't called at all. The answer may be null, which the lists
    /// treat as no entries, but an object of another type makes the cast throw.
    /// </summary>
    protected void GetData<T>(Action<T?> show, object? parameter = null)
        where T : class => _getData?.Invoke(parameter, data => show((T?)data));
}

public sealed class IntWidget : AbstractCheatParameterWidget
{
    [UiRef] public InputField Input = null!;

    /// <summary>
    /// The zero-width space is removed because it would make parsing fail although the text looks
    /// like a number. "12" gives 12, while an empty text, "1.5" or a number too large for an int
    /// gives null.
    /// </summary>
    public override object? GetCheatParameterValue() =>
        int.TryParse(Input.Text.Replace("\u200b", "", StringComparison.Ordinal), CultureInfo.InvariantCulture, out var number)
            ? number
            : null;
}

public sealed class EntityIdWidget : AbstractCheatParameterWidget
{
    [UiRef] public Dropdown DropDown = null!;

    public sealed record EntityIdSelector(EntityId EntityId, string EntityName);

    private FilteredList<EntityIdSelector> Entities => field ??= new(DropDown);

    public override object? GetCheatParameterValue() => Entities.Selected;

    protected override void Fetch() => GetData<List<EntityIdSelector>>(entities => Entities.Show(entities, entity => entity.EntityName));
}

public sealed class QuestWidget : AbstractCheatParameterWidget
{
    [UiRef] public Toggle CurrentStageOnlyToggle = null!;
    [UiRef] public InputField FilterInputField = null!;
    [UiRef] public Dropdown QuestDropdown = null!;

    public sealed record QuestCheatSelector(QuestText QuestText);

    /// <summary>
    /// The list is created on first use, when the drop-down is available, and then kept, because it
    /// remembers the filter text across fetches.
    /// </summary>
    private FilteredList<QuestCheatSelector> Quests => field ??= new(QuestDropdown);

    public override object? GetCheatParameterValue() => Quests.Selected;

    protected override void OnCreated()
    {
        // The toggle is set before its handler is added, and the first request is thus limited to
        // the current stage.
        CurrentStageOnlyToggle.SetSilently(true);
        CurrentStageOnlyToggle.Changed.Add(_ => Fetch());
        // The text filters the entries already received, whereas the toggle needs a new request
        // because its value is sent as the parameter.
        FilterInputField.Changed.Add(Quests.Filter);
    }

    protected override void Fetch() => GetData<List<QuestCheatSelector>>(
        quests => Quests.Show(quests, quest => $"{quest.QuestText.StringValue} ({GameIdMeta.GetNameOnly(quest.QuestText.EntityId)})"),
        CurrentStageOnlyToggle.IsOn);
}

public sealed class RiftSelectionWidget : AbstractCheatParameterWidget
{
    [UiRef] public Dropdown DropDownTheme = null!;
    [UiRef] public Dropdown DropDownNpc1 = null!;
    [UiRef] public Dropdown DropDownNpc2 = null!;

    public sealed record ZoneKeyEntry(Key ZoneKey, string DisplayName);

    public sealed record Options(List<ZoneKeyEntry> RiftThemes, List<ZoneKeyEntry> Npcs);

    public sealed record Selection(Key RiftTheme, Key Npc1, Key Npc2);

    private FilteredList<ZoneKeyEntry>[] Lists => field ??= [new(DropDownTheme), new(DropDownNpc1), new(DropDownNpc2)];

    /// <summary>
    /// The pattern matches only if all three lists have a selection, so a single empty list makes
    /// the result null.
    /// </summary>
    public override object? GetCheatParameterValue() =>
        Lists is [{ Selected: { } theme }, { Selected: { } first }, { Selected: { } second }]
        ? new Selection(theme.ZoneKey, first.ZoneKey, second.ZoneKey)
        : null;

    protected override void Fetch() => GetData<Options>(options =>
    {
        // The lists are paired by position: themes first, then the same NPCs twice. Missing
        // options empty all three.
        foreach (var (list, entries) in Lists.Zip([options?.RiftThemes, options?.Npcs, options?.Npcs]))
            list.Show(entries, entry => entry.DisplayName);
        // Show has just selected position 0 in both NPC lists, so this must follow it to let the
        // second start on a different entry.
        DropDownNpc2.SetSilently(1);
    });
}

public sealed class ZoneKeyFilterEntityIdWidget : AbstractCheatParameterWidget
{
    [UiRef] public Dropdown DropDownZoneTypeFilter = null!;
    [UiRef] public Dropdown DropDownEntityId = null!;

    private List<Option> _options = [];

    public sealed record Option(Key ZoneKey, string ZoneKeyName, EntityId EntityId, string EntityName, long StartTimeInTicks);

    private FilteredList<string> Types => field ??= new(DropDownZoneTypeFilter);
    private FilteredList<Option> Entities => field ??= new(DropDownEntityId);

    public override object? GetCheatParameterValue() => Entities.Selected;

    protected override void OnCreated() => DropDownZoneTypeFilter.Changed.Add(_ => RefreshEntityIdDropdown());

    protected override void Fetch() => GetData<List<Option>>(options =>
    {
        _options = options ?? [];
        // Many options share a type, so each type name is listed once.
        Types.Show(_options.Select(option => option.ZoneKeyName).Distinct(), name => name);
        // Show sets the type silently, so the change handler can't be relied on to update the
        // second list.
        RefreshEntityIdDropdown();
    });

    /// <summary>
    /// Compares with the type selected at this moment; the list of entities starts again at its
    /// first entry.
    /// </summary>
    private void RefreshEntityIdDropdown() =>
        Entities.Show(_options.Where(option => option.ZoneKeyName == Types.Selected), option => option.EntityName);
}

public sealed class ZoneTypeWidget : AbstractCheatParameterWidget
{
    [UiRef] public InputField FilterInputField = null!;
    [UiRef] public Dropdown TypeDropdown = null!;

    public sealed record ZoneTypeCheatSelector(Key Key, string LabelSuffix = "");

    private FilteredList<ZoneTypeCheatSelector> Types => field ??= new(TypeDropdown);

    public override object? GetCheatParameterValue() => Types.Selected;

    protected override void OnCreated() => FilterInputField.Changed.Add(Types.Filter);

    protected override void Fetch() =>
        GetData<List<ZoneTypeCheatSelector>>(types => Types.Show(types, type => GameEnum.GetName(type.Key) + type.LabelSuffix));
}
