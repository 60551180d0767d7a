/*
 * Lets the player pick one colour: Init spawns a preset for each colour and selects the first one,
 * and each preset's click comes back to Select. Select moves the border and then raises the event,
 * so a listener must subscribe before Init to hear the initial choice.
 */
namespace Pallmere.Game.Social;

/// <summary>Shows a row of colours from which the player selects one.</summary>
public sealed class ColorPresetGroupWidget : Component
{
    [UiRef] public UiPooledItemsHandler ColorPresets = null!;

    private int? _selectedColorPreset;

    public event Action<int>? OnSelectionChangedEvent;

    public void Init(Color[] colors, int colorId)
    {
        // Without this, Select would return early when the same index is chosen again, and the
        // newly spawned presets would get no border.
        _selectedColorPreset = null;
        ColorPresets.Show(
            colors.Index(), (ColorPresetWidget preset, (int Index, Color Color) entry) =>
                preset.Init(entry.Color, () => Select(entry.Index)));
        // With 8 colours, an id of 12 selects 7 and an id of -1 selects 0. The array must not be
        // empty, because Math.Clamp throws if the maximum is below the minimum.
        Select(Math.Clamp(colorId, 0, colors.Length - 1));
    }

    private void Select(int index)
    {
        if (index == _selectedColorPreset)
            return;
        _selectedColorPreset = index;
        foreach (var (place, preset) in ColorPresets.SpawnedItems.Cast<ColorPresetWidget>().Index())
            preset.SelectionBorder.ActiveSelf = place == index;
        OnSelectionChangedEvent?.Invoke(index);
    }
}
