namespace Pallmere.Game.People;

/// <summary>One boost of a building, with the character who gives it.</summary>
public sealed class NpcGachaBuildingAssignmentView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public ZoneTypeImage Portrait = null!;
    [UiRef] public SceneObject EmptyView = null!;
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public Animator BoostAnimator = null!;

    public ZoneArchetype BoostType;

    private ZoneTypeNames.Key _npcKey;
    private Action<ZoneTypeNames.Key, NpcGachaBuildingAssignmentView>? _onAssignmentViewClicked;

    public bool HasNpcAssigned => _npcKey != ZoneTypeNames.Key.None;

    public void ShowAssignedNpc(ZoneTypeNames.Key buildingKey, Action<ZoneTypeNames.Key, NpcGachaBuildingAssignmentView>? onClicked)
    {
        var boosts = InfoService.Player.NpcGachaBoost;
        _npcKey = boosts.GetAssignedNpc(boosts.GetMainBuildingKey(buildingKey), BoostType, TimeService.GetDateTimeNow())?.Key ?? default;
        _onAssignmentViewClicked = onClicked;
        Portrait.ZoneType = _npcKey;
        EmptyView.ActiveSelf = !HasNpcAssigned;
    }

    public void SpawnBoostParticles() => BoostAnimator.SetTrigger("Boost");

    protected override void OnCreated() => Button.Clicked.Add(() => _onAssignmentViewClicked?.Invoke(_npcKey, this));
}
