namespace Pallmere.Game.Events;

/// <summary>Lists the characters who could join the party, those who suit the rift best first.</summary>
public sealed class RiftNpcSelectPopupView : CharacterWidget
{
    [UiRef] public UiPooledItemsHandler NpcItemViewPool = null!;
    [UiRef] public SceneObject NobodyHint = null!;
    [UiRef] public Button CloseButton = null!;

    public IEnumerable<NpcGachaOverviewItemView> Items => NpcItemViewPool.SpawnedItems.Cast<NpcGachaOverviewItemView>();

    /// <param name="selectedNpc">The character who has the place now. The rest of the party isn't listed.</param>
    public void Show(Key selectedNpc, IReadOnlyCollection<Key> party, Key riftTheme, Action<Key> onNpcSelected)
    {
        var npcs = Player.NpcGachaNpcInfo;
        var listed = npcs.GetAvailableNpcs().Where(npc => npcs.IsNpcUnlocked(npc) && (npc == selectedNpc || !party.Contains(npc)))
            .OrderByDescending(npc => (Matches(npc), npcs.GetNpcLevel(npc), Player.RarityOf(npc))).ToList();

        // As long as both places are free, the two best characters are recommended.
        var leastLevel = listed.Take(party.Count == 0 ? 2 : 1).Select(npcs.GetNpcLevel).LastOrDefault();
        SceneObject.ActiveSelf = true;
        NobodyHint.ActiveSelf = listed.Count == 0;
        NpcItemViewPool.Show(listed, (NpcGachaOverviewItemView tile, Key npc) =>
        {
            tile.SetData(npc, Choose, npc == selectedNpc, isFeatured: false);
            tile.ShowElement(true);
            tile.ShowLevelUpAvailableInfo(false);
            tile.ShowRiftEnergy();
            tile.SetRecommended(Matches(npc) && npcs.GetNpcLevel(npc) >= leastLevel);
            if (npcs.IsNpcOnRiftCooldown(npc, Now, out var cooldown))
                tile.ShowCooldown(cooldown);
        });

        bool Matches(Key npc) => Player.RiftInfo.IsNpcMatchingTheme(npc, riftTheme);

        void Choose(Key npc)
        {
            if (npcs.IsNpcOnRiftCooldown(npc, Now, out _))
                return;

            Hide();
            onNpcSelected(npc);
        }
    }

    public void Hide() => SceneObject.ActiveSelf = false;

    protected override void OnCreated() => CloseButton.Clicked.Add(Hide);
}
