namespace Pallmere.Game.Player;

/// <summary>
/// Shows the rewards of a level: goods, and below them buildings of which the player can have more, new buildings and new recipes.
/// </summary>
public sealed class LevelRewardView : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public UiPooledItemsHandler Goods = null!;
    [UiRef] public SceneObject Unlocks = null!;
    [UiRef] public UiPooledItemsHandler LevelUpRewardPanel = null!;
    [UiRef] public UiPooledItemsHandler DrawnUnlocks = null!;
    [UiRef] public ScrollView ScrollView = null!;

    /// <param name="hero">The reward that the screen already shows in a separate place.</param>
    public void UpdateForLevel(int level, Key hero = Key.None)
    {
        var rewards = InfoService.Player.LevelXp.GetRewardsForLevel(level);
        Goods.Show(rewards.ItemRewards.Where(static item => !IsFeature(item.ZoneType)), static (BoostAmountView good, ZoneIntData item) =>
        {
            good.ResourceIcon.ZoneType = item.ZoneType;
            good.AmountLabel.Text = $"{item.Value}";
            good.TooltipSource?.ZoneTypeSource = item.ZoneType;
        });

        List<(Key Type, bool IsNew)> unlocks =
        [
            .. ShownBuildings(level, isNew: false).Select(static type => (type, false)),
            .. FindNew(level).Where(type => type != hero).Select(static type => (type, true)),
        ];
        // Photographs of models and drawn icons don't look good in the same row.
        ShowUnlocks(LevelUpRewardPanel, unlocks.FindAll(static unlock => AssetService.IsGeneratedAsset(unlock.Type)));
        ShowUnlocks(DrawnUnlocks, unlocks.FindAll(static unlock => !AssetService.IsGeneratedAsset(unlock.Type)));
        Unlocks.ActiveSelf = unlocks.Count > 0;
        ScrollView.NormalizedPosition = Vector2.UnitY;
    }

    /// <summary>
    /// Returns the best reward that is new at this level: a workshop, otherwise a landmark, another building, a recipe or a decoration.
    /// </summary>
    public Key FindHero(int level) => FindNew(level).OrderByDescending(type => ZoneKeyLookUp.GetArchetype(type) switch
    {
        ZoneArchetype.ProductionBuilding => 4,
        ZoneArchetype.ProgressionBuilding => 3,
        ZoneArchetype.Decoration => 0,
        _ => InfoService.GameDesign.Constructions.TryGet(type) is null ? 1 : 2,
    }).FirstOrDefault();

    private static void ShowUnlocks(UiPooledItemsHandler slots, List<(Key Type, bool IsNew)> unlocks)
    {
        slots.Show(unlocks, static (UnlockRewardSlotView slot, (Key Type, bool IsNew) unlock) => slot.Show(unlock.Type, unlock.IsNew));
        slots.SceneObject.ActiveSelf = unlocks.Count > 0;
    }

    private static bool IsFeature(Key type) => ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.UnlockFeature);

    private static bool IsShownRecipe(Key recipe) =>
        !IsFeature(recipe) && !ZoneKeyLookUp.HasArchetypeType(recipe, ZoneArchetype.Collectable);

    private IEnumerable<Key> FindNew(int level) => ShownBuildings(level, isNew: true)
        .Concat(InfoService.Player.LevelXp.GetRewardsForLevel(level).UnlockedRecipes.Where(IsShownRecipe));

    private IEnumerable<Key> ShownBuildings(int level, bool isNew) => InfoService.Player.LevelXp.GetRewardsForLevel(level).UnlockedBuildings
        .Select(static building => building.ZoneType)
        .Where(building => InfoService.GameDesign.Constructions.Get(building).ShowInLevelUpScreen
            && InfoService.Player.Unlocks.GetUnlockLevel(building) == level == isNew);
}
