/*
 * Fills a pooled card with a character's boost. SetData works out what the boost affects, passes
 * it to the tooltip and the description, and leaves the icons to ShowPictures. It also resets the
 * level and the transparency, so callers that want other values must set them afterwards. OnSpawn
 * and OnDespawn switch the card on and off as it leaves and returns to the pool.
 */
using Game.Utils;

namespace Pallmere.Game.Goods;

/// <summary>Shows the boost of a character: what it affects, its kind and its strength.</summary>
public sealed class NpcGachaBoostRewardItemView : RewardScreenItemView, IPoolEntity
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IPallmereTooltipService PallmereTooltipService = null!;

    [UiRef] public ZoneTypeImage ProductionBuildingIcon = null!;
    [UiRef] public SceneObject ProductionBuildingIconBubbleRoot = null!;
    [UiRef] public CanvasGroup BoostIconCanvasGroup = null!;
    [UiRef(Optional = true)] public Image? BoostIcon;
    [UiRef(Optional = true)] public Label? BoostDescription;
    [UiRef(Optional = true)] public SceneObject? NpcLevelRoot;
    [UiRef(Optional = true)] public Label? LevelText;
    public Sprite? SpeedBoostIcon;
    public Sprite? AmountBoostIcon;
    public Sprite? RefundBoostIcon;
    public UiViewType? TooltipScreenTransitionViewType;

    public void SetData(Key boost, string effectText, Key npcType)
    {
        Amount.Text = effectText;
        var archetype = ZoneKeyLookUp.GetArchetype(boost);
        var isBuddy = archetype == ZoneArchetype.BuddyDropBoost;
        // A buddy boost affects the character itself, while the target of other boosts is looked
        // up.
        var target = isBuddy ? npcType : InfoService.Player.NpcGachaBoost.GetBoostTargetType(boost);
        PallmereTooltipService.SetupBoostTooltipSource(
            TooltipSource, TooltipScreenTransitionViewType, isBuddy ? boost : target, npcType, archetype, effectText);
        // If the optional label is missing, the text isn't even built, because a null-conditional
        // assignment skips its right side.
        BoostDescription?.Text = NpcGachaLocaHelper.GetBoostDescriptionText(boost, target, effectText);
        ShowPictures(boost);
        // A reused card could still show the level of its last boost. The value -1 hides it.
        SetLevelText(-1);
        SetCanvasGroupAlpha(1);
    }

    /// <summary>Shows the level at which the character gets the boost. A value below 1 hides it.</summary>
    public void SetLevelText(int level)
    {
        LevelText?.Text = $"{level}";
        NpcLevelRoot?.ActiveSelf = level > 0;
    }

    public void SetCanvasGroupAlpha(float alpha) => BoostIconCanvasGroup.Alpha = alpha;

    /// <summary>
    /// Index 0 puts the card before its siblings, so cards spawned one after another into the same
    /// parent appear in reverse order.
    /// </summary>
    public void OnSpawn()
    {
        SceneObject.SiblingIndex = 0;
        SceneObject.ActiveSelf = true;
    }

    public void OnDespawn() => SceneObject.ActiveSelf = false;

    /// <summary>
    /// Boosts with a config show their target and an icon for the kind of boost. Others show their
    /// own picture and, if they belong to automatic production, the building that makes them.
    /// </summary>
    private void ShowPictures(Key boost)
    {
        var isKnown = InfoService.Player.NpcGachaBoost.TryGetBoostConfigForReward(boost, out var config);
        // The config is null for an unknown boost, which then stands for itself.
        ResourceIcon.ZoneType = config?.Target ?? boost;
        BoostIcon?.SceneObject.ActiveSelf = isKnown;
        // A null config also ends in the last case, which clears the sprite of an earlier use.
        BoostIcon?.Sprite = config switch
        {
            ZoneProcessSpeedBoostConfig => SpeedBoostIcon,
            ZoneProductionAmountBoostConfig => AmountBoostIcon,
            ZoneProductionAdditionalResourceBoostsConfig => RefundBoostIcon,
            _ => null,
        };
        var isProducer = !isKnown && ZoneKeyLookUp.HasArchetypeType(boost, ZoneArchetype.AutoProduction);
        ProductionBuildingIcon.ZoneType = isProducer ? InfoService.Stage.AutoProduction.GetMainProductionBuilding(boost) : Key.None;
        // Key.None stands for no building, so the bubble is hidden both for other boosts and when
        // the lookup finds none.
        ProductionBuildingIconBubbleRoot.ActiveSelf = ProductionBuildingIcon.ZoneType != Key.None;
    }
}
