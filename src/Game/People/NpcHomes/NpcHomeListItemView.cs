namespace Pallmere.Game.People;

public sealed class NpcHomeListItemView : Component
{
    [UiRef] public DraggableView DraggableView = null!;
    [UiRef] public ZoneTypeImage Portrait = null!;
    [UiRef] public LocalizedMeshText NameText = null!;

    public Key NpcType { get; private set; }

    public void Init(Key npcType)
    {
        NpcType = npcType;
        Portrait.ZoneType = npcType;
        NameText.Key = UiLoca.LocaName(npcType);
    }
}
