/*
 * Lets a tester pick a zone type as a cheat parameter. Fetch labels each type with its enum name
 * and optional suffix, the filter field narrows the list, and the whole selected record is the
 * value.
 */
namespace Pallmere.Game.Player;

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
