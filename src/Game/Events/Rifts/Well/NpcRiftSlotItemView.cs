/*
 * Displays one chosen character, or an empty place, and remembers the choice.
 * RiftBuildingScreenView sets it through SetSelectedNpc and reads SelectedNpc back to build the
 * party.
 */
namespace Pallmere.Game.Events;

/// <summary>A place in the party that enters a rift.</summary>
public sealed class NpcRiftSlotItemView : CharacterWidget
{
    [UiRef] public Button OpenNpcSelectionButton = null!;
    [UiRef] public SceneObject EmptyRoot = null!;
    [UiRef] public SceneObject SelectedRoot = null!;
    [UiRef] public NpcFigureView NpcPortrait = null!;
    [UiRef] public Label LevelText = null!;
    [UiRef] public Label EnergyText = null!;

    /// <summary>Visible if the character's element is that of the rift.</summary>
    [UiRef] public RiftThemedImageContainer Element = null!;

    public Key SelectedNpc { get; private set; }

    /// <summary>
    /// Key.None empties the place. The theme isn't used in that case, so a caller can pass Key.None
    /// for it as well.
    /// </summary>
    public void SetSelectedNpc(Key npc, Key riftTheme)
    {
        SelectedNpc = npc;
        EmptyRoot.ActiveSelf = npc == Key.None;
        SelectedRoot.ActiveSelf = npc != Key.None;
        // The level, bonus energy and element are looked up only for a real character.
        if (npc == Key.None)
            return;

        NpcPortrait.Show(npc);
        LevelText.Text = $"{Player.NpcGachaNpcInfo.GetNpcLevel(npc)}";
        EnergyText.Text = $"+{Player.RiftInfo.GetNpcBonusEnergy(npc)}";
        Element.SceneObject.ActiveSelf = Player.RiftInfo.IsNpcMatchingTheme(npc, riftTheme);
        Element.ApplyThemedImages(riftTheme);
    }
}
