namespace Pallmere.Game.People;

/// <summary>Shows the empty bed, and the cards of the characters that the player can drag into it.</summary>
public sealed class NpcHomeNpcUnassignedView : Component
{
    [UiRef] public UiPooledItemsHandler ListView = null!;
    [UiRef] public Rectangle DragTarget = null!;
    [UiRef] public CanvasGroup SlotGroup = null!;

    /// <summary>The parent of the card that is being dragged.</summary>
    [UiRef] public SceneObject Carrier = null!;

    [UiRef] public Label FriendshipProductionAmountPreview = null!;
    [UiRef] public SceneObject CardPreview = null!;
    [UiRef] public ZoneTypeImage AssignedNpcImagePreview = null!;
    [UiRef] public LocalizedMeshText AssignedNpcNamePreview = null!;

    public float SlotPreviewAlpha = 0.6f;

    private NpcHomeListItemView? _firstDragItem;

    public Action<Key>? OnNpcAssignedEvent { get; set; }

    public IEnumerable<NpcHomeListItemView> Items => ListView.SpawnedItems.Cast<NpcHomeListItemView>();

    public void Show(IReadOnlyList<Key> npcList, ZoneNpcHomeConfig home)
    {
        var time = StringViewFormatter.TimeToString(
            home.FriendshipProductionTime);
        SceneObject.ActiveSelf = true;
        FriendshipProductionAmountPreview.Text = Loca.GetText("ui.npcHome.rate", home.FriendshipProductionAmount, time);
        ShowPreview(Key.None);
        ListView.Show(npcList, (NpcHomeListItemView card, Key npc) =>
        {
            card.Init(npc);
            card.DraggableView.OptionalParent = Carrier;
            card.DraggableView.OnDragCallback += (_, _) => OnDrag(card);
            card.DraggableView.OnDragStopCallback += _ => OnDragOver(card);
        });
    }

    public void Close()
    {
        _firstDragItem = null;
        foreach (var card in Items)
            card.DraggableView.ResetDrag();
        SceneObject.ActiveSelf = false;
    }

    private bool IsOverDragTarget(NpcHomeListItemView card) =>
        card.DraggableView.LastPointerEventData is { } pointer && DragTarget.Rect.Contains(DragTarget.ToElement(pointer.Position));

    private void OnDrag(NpcHomeListItemView card)
    {
        if ((_firstDragItem ??= card) == card)
            ShowPreview(IsOverDragTarget(card) ? card.NpcType : Key.None);
        else
            card.DraggableView.ResetDrag();
    }

    private void OnDragOver(NpcHomeListItemView card)
    {
        if (card != _firstDragItem)
            return;

        _firstDragItem = null;
        ShowPreview(Key.None);
        if (IsOverDragTarget(card) && card.DraggableView.LastPointerEventData!.MayDrop)
            OnNpcAssignedEvent?.Invoke(card.NpcType);
    }

    private void ShowPreview(Key npc)
    {
        CardPreview.ActiveSelf = npc != Key.None;
        SlotGroup.Alpha = npc != Key.None ? SlotPreviewAlpha : 1;
        AssignedNpcImagePreview.ZoneType = npc;
        if (npc != Key.None)
            AssignedNpcNamePreview.Key = UiLoca.LocaName(npc);
    }
}
