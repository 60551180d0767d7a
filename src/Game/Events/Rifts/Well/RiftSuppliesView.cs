namespace Pallmere.Game.Events;

/// <summary>
/// Shows the energy with which a party enters a rift. Every character adds some, and each one of the rift's element makes flasks larger.
/// </summary>
public sealed class RiftSuppliesView : CharacterWidget
{
    private const float BonusSeconds = 0.2f;

    /// <summary>The bar for the player's own energy and, in a paler colour, what the party adds.</summary>
    [UiRef] public PreviewProgressBar RiftEnergyBar = null!;
    [UiRef] public TooltipSource RiftEnergyTooltipSource = null!;
    [UiRef] public TooltipSource EnergyPotionTooltipSource = null!;
    [UiRef] public Animator EnergyPotionIndicator = null!;

    /// <summary>One element for each character. It is visible if the character's element is that of the rift.</summary>
    [UiRef] public NpcGachaMiniItemView[] ElementPotionNpcItemViews = [];
    [UiRef] public RiftThemedImageContainer[] ElementImages = [];

    public Color EnergyCapBoosted = Color.White;
    public Color EnergyCapNormal = Color.White;

    private Key[] _party = [];
    private Key _theme;

    public void Begin(Key theme)
    {
        _theme = theme;
        _party = new Key[ElementPotionNpcItemViews.Length];
        RiftEnergyTooltipSource.ToolTipAdditionalData = new TranslationKey("Tooltips.StartingEnergyTooltip");
        EnergyPotionTooltipSource.ToolTipAdditionalData = new TranslationKey("Tooltips.RiftPotionsTooltip");
        for (var slot = 0; slot < _party.Length; slot++)
        {
            ElementImages[slot].ApplyThemedImages(theme);
            Show(slot);
        }
    }

    /// <param name="source">Where the energy of a stronger character flies from.</param>
    public void Assign(int slot, Key npc, Transform source)
    {
        var before = Player.RiftInfo.GetNpcBonusEnergy(_party[slot]);
        var bonus = Player.RiftInfo.GetNpcBonusEnergy(npc);
        _party[slot] = npc;
        Show(slot);
        if (bonus > before)
        {
            MessageHub.Publish(
                new ResourcesDroppedEvent(Key.RiftEnergy, bonus, SceneObject.GetInParents<UiCanvas>()!.ToPixel(source.Position)));
        }
    }

    private void Show(int slot)
    {
        var npc = _party[slot];
        ElementPotionNpcItemViews[slot].SetData(Matches(npc) ? npc : Key.None);
        EnergyPotionIndicator.SetInteger("Matching", _party.Count(Matches));

        ShowEnergy();
    }

    private void ShowEnergy()
    {
        var own = Player.RiftEnergy.GetCurrentEnergy(Now);
        var max = Player.RiftEnergy.GetCurrentMaxEnergy(Now);
        var total = own + _party.Sum(Player.RiftInfo.GetNpcBonusEnergy);
        var shown = RiftEnergyBar.PreviewAmount;

        // A party can have more energy than the limit. The length of the bar then stands for all of it.
        float whole = Math.Max(1, Math.Max(total, max));
        RiftEnergyBar.Show(total, max);
        RiftEnergyBar.SetPercentageInstantly(own / whole);
        RiftEnergyBar.MovePreview(Math.Max(shown, own / whole), total / whole, BonusSeconds);
        RiftEnergyBar.TextElement!.Color = total < max ? EnergyCapNormal : EnergyCapBoosted;
    }

    private bool Matches(Key npc) => Player.RiftInfo.IsNpcMatchingTheme(npc, _theme);
}
