/*
 * Lets a tester pick an entity in two steps: first the name of a zone type, then an entity of that
 * type. Fetch keeps the whole answer in _options, so a change of type filters it again without a
 * new request.
 */
namespace Pallmere.Game.Player;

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
        // The types must be shown first, because RefreshEntityIdDropdown reads the selected one.
        // Options named A, B, A give two types, and A then lists two entities.
        Types.Show(_options.Select(option => option.ZoneKeyName).Distinct(), name => name);
        RefreshEntityIdDropdown();
    });

    private void RefreshEntityIdDropdown() =>
        Entities.Show(_options.Where(option => option.ZoneKeyName == Types.Selected), option => option.EntityName);
}
