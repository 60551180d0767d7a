using Key = Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Game.Player;

/// <summary>What a level brings: goods, buildings of which there may be more, new buildings, new recipes.</summary>
public sealed class LevelRewardView : Component
{
    /// <summary>The list is as high as its rewards need, and scrolls beyond this.</summary>
    private const float MostHeight = 880;

    [Install] public IInfoService InfoService = null!;

    [UiRef] public UiPooledItemsHandler LevelUpRewardPanel = null!;
    [UiRef(Own = true)] public ScrollView ScrollView = null!;

    public void UpdateForLevel(int level)
    {
        var rewards = InfoService.Player.LevelXp.GetRewardsForLevel(level);
        LevelUpRewardPanel.DespawnAll();
        foreach (var item in rewards.ItemRewards.Where(static item => !IsFeature(item.ZoneType)))
            NextSlot().InitWithAmount(item.ZoneType, item.Value);

        var buildingsByIsNew = rewards.UnlockedBuildings.Select(static building => building.ZoneType)
            .Where(building => InfoService.GameDesign.Constructions.Get(building).ShowInLevelUpScreen)
            .ToLookup(building => InfoService.Player.Unlocks.GetUnlockLevel(building) == level);
        foreach (var building in buildingsByIsNew[false])
            NextSlot().InitWithCapIncrease(building);
        foreach (var unlocked in buildingsByIsNew[true].Concat(rewards.UnlockedRecipes.Where(IsShownRecipe)))
            NextSlot().InitWithNewUnlocked(unlocked);

        LayoutQueue.RebuildNow((Rectangle)SceneObject.GetInParents<UiCanvas>()!.Transform);
        Get<LayoutItem>()!.Height = Math.Min(MostHeight, ((Rectangle)LevelUpRewardPanel.Transform).WantedHeight.Preferred);
        ScrollView.NormalizedPosition = Vector2.UnitY;
    }

    private static bool IsFeature(Key type) => ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.UnlockFeature);

    private static bool IsShownRecipe(Key recipe) =>
        !IsFeature(recipe) && !ZoneKeyLookUp.HasArchetypeType(recipe, ZoneArchetype.Collectable);

    private UnlockRewardSlotView NextSlot() => LevelUpRewardPanel.Spawn<UnlockRewardSlotView>();
}

public sealed class UnlockRewardSlotView : Component
{
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Amount = null!;
    [UiRef] public LocalizedMeshText NameText = null!;
    [UiRef] public SceneObject WasUnlocked = null!;
    [UiRef] public SceneObject WasCapIncrease = null!;

    public void InitWithAmount(Key type, int amount) => Show(type, amount);

    public void InitWithCapIncrease(Key type) => Show(type, isCapIncrease: true);

    public void InitWithNewUnlocked(Key type) => Show(type, isNew: true);

    private void Show(Key type, int amount = 0, bool isCapIncrease = false, bool isNew = false)
    {
        Icon.ZoneType = type;
        TooltipSource.ZoneTypeSource = type;
        Amount.SceneObject.ActiveSelf = amount > 1;
        Amount.Text = $"{amount}";
        NameText.SceneObject.ActiveSelf = amount <= 1;
        NameText.Key = UiLoca.LocaName(type);
        WasCapIncrease.ActiveSelf = isCapIncrease;
        WasUnlocked.ActiveSelf = isNew;
    }
}
