/*
 * Lets a tester pick a rift theme and two NPCs as one cheat parameter. Fetch fills the three
 * dropdowns from one answer, and the value is null until all three have a selection.
 */
namespace Pallmere.Game.Player;

public sealed class RiftSelectionWidget : AbstractCheatParameterWidget
{
    [UiRef] public Dropdown DropDownTheme = null!;
    [UiRef] public Dropdown DropDownNpc1 = null!;
    [UiRef] public Dropdown DropDownNpc2 = null!;

    public sealed record ZoneKeyEntry(Key ZoneKey, string DisplayName);

    public sealed record Options(List<ZoneKeyEntry> RiftThemes, List<ZoneKeyEntry> Npcs);

    public sealed record Selection(Key RiftTheme, Key Npc1, Key Npc2);

    /// <summary>
    /// The order is theme, first NPC, second NPC; GetCheatParameterValue and Fetch both rely on it.
    /// </summary>
    private FilteredList<ZoneKeyEntry>[] Lists => field ??= [new(DropDownTheme), new(DropDownNpc1), new(DropDownNpc2)];

    public override object? GetCheatParameterValue() =>
        Lists is [{ Selected: { } theme }, { Selected: { } first }, { Selected: { } second }]
        ? new Selection(theme.ZoneKey, first.ZoneKey, second.ZoneKey)
        : null;

    protected override void Fetch() => GetData<Options>(options =>
    {
        foreach (var (list, entries) in Lists.Zip([options?.RiftThemes, options?.Npcs, options?.Npcs]))
            list.Show(entries, entry => entry.DisplayName);
        // Both NPC dropdowns have the same entries, so position 1 makes the second differ from
        // position 0.
        DropDownNpc2.SetSilently(1);
    });
}
