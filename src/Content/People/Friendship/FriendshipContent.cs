/*
 * Registers the friendship screens with the HUD, makes the friendship building open its overview
 * on a click, and adds the icons. The two local functions at the end share the builder that is
 * passed in.
 */
namespace Pallmere.Content.People;

internal static class FriendshipContent
{
    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        hud.Element(nameof(FriendshipHUDButton)).On(HudStages.All);
        hud.Screen(nameof(NpcGachaOverviewScreen)).WithSubScreens(nameof(FriendshipLevelUpScreen));
        hud.Screen(nameof(FriendshipLevelUpScreen)).WithCurrencies(coins: true);
        hud.Screen(nameof(NpcGachaTownhallOverviewScreen));
        hud.Screen(nameof(NpcGachaTownhallBuildingDetailScreen));
        // The condition is passed as a method, so the player's compensations are read when it is
        // asked and not during registration.
        hud.Choice(HudTurn.CharacterMigration, IsMigrated,
            nameof(NpcGachaMigrationScreen)).HearsBackKey();

        content.Objects.SetKind(Key.FriendshipBuilding, static _ => ObjectKinds.Standing(ObjectKinds.OnceUnlocked(ObjectKinds.Clicked(
            new OpenScreenStateChart { ScreenType = UiViewTypes.Get(nameof(NpcGachaTownhallOverviewScreen)) }))));

        AddIcon(Key.FriendshipPoints, "heart");
        foreach (var entry in DesignDocuments.KeyMapping.ArchetypeEntries.Where(
            static entry => entry.ZoneType is ZoneArchetype.NpcGachaShard or ZoneArchetype.BuddyDropBoost))
        {
            // The filter above lets only two archetypes through, so whatever is not a shard here
            // is a drop boost and gets the basket.
            foreach (var key in entry.Keys)
                AddIcon(key, entry.ZoneType == ZoneArchetype.NpcGachaShard ? "shard" : "basket");
        }

        bool IsMigrated() =>
            content.Services.ZoneInfoService.Player.CompensationInfo.HasCompensation(CompensationEnum.NpcGachaMigration1);

        void AddIcon(Key key, string icon) => content.Assets.Add(AssetCategory.Icon, key, () => Icons.Find(icon)!);
    }
}
