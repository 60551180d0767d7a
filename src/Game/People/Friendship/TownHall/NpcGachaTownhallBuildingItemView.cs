/*
 * Fills a building card with its picture, name, helper slots and production tooltip. ShowSlots is
 * shared with the detail screen, which passes a click handler where this card passes null. SetData
 * stores the key and the callback that the button reads at the click, so a pooled card can be
 * filled again for another building.
 */
namespace Pallmere.Game.People;

/// <summary>Shows a building in the list of the town hall.</summary>
public sealed class NpcGachaTownhallBuildingItemView : CharacterWidget
{
    [UiRef(Own = true)] public Button MainButton = null!;
    [UiRef] public NpcGachaBuildingAssignmentView[] AssignmentViews = [];
    [UiRef] public SceneObject HasHelper = null!;
    [UiRef] public ZoneTypeImage BuildingImage = null!;
    [UiRef] public TooltipSource ProductionTooltip = null!;
    [UiRef] public LocalizedMeshText BuildingNameText = null!;

    private Action<Key>? _clicked;

    public Key BuildingKey { get; private set; }

    /// <summary>Fills the slots that this kind of building has and hides the others.</summary>
    public static void ShowSlots(
        NpcGachaBuildingAssignmentView[] slots, Key building, IZoneNpcGachaBoostInfo boosts,
        Action<Key, NpcGachaBuildingAssignmentView>? onClicked)
    {
        foreach (var slot in slots)
        {
            slot.SceneObject.ActiveSelf = boosts.IsBoostSupported(ZoneKeyLookUp.GetArchetype(building), slot.BoostType);
            if (slot.SceneObject.ActiveSelf)
                slot.ShowAssignedNpc(building, onClicked);
        }
    }

    public void SetData(Key zoneType, Action<Key> clicked)
    {
        BuildingKey = zoneType;
        _clicked = clicked;
        BuildingImage.ZoneType = zoneType;
        BuildingNameText.Key = UiLoca.LocaName(zoneType);
        ShowSlots(AssignmentViews, zoneType, Player.NpcGachaBoost, null);
        // Hidden slots are left out because ShowSlots doesn't refresh them, so they may still hold
        // the helper of an earlier building.
        HasHelper.ActiveSelf = Array.Exists(AssignmentViews, static slot => slot.SceneObject.ActiveSelf && slot.HasNpcAssigned);

        var stage = InfoService.Stage;
        // Takes the first building of this type that isn't under construction. If there is none,
        // the result is the default id, and the validity check below turns the tooltip off.
        var building = stage.EntityQuery.GetAll(Has.ZoneTypeState, EntityIdConstants.HomeStage, zoneType)
            .FirstOrDefault(entity => !stage.Construction.IsUnderConstruction(entity));
        ProductionTooltip.ZoneTypeSource = zoneType;
        ProductionTooltip.ReferenceId = building;
        ProductionTooltip.Enabled = building.IsValid && ZoneKeyLookUp.HasArchetypeType(zoneType, ZoneArchetype.ProductionBuilding);
    }

    protected override void OnCreated() => MainButton.Clicked.Add(() => _clicked?.Invoke(BuildingKey));
}
