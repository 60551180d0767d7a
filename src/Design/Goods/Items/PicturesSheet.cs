namespace Pallmere.Design;

/// <summary>Keys that have a picture but no records. A game that runs on the assets finds a picture only through its key.</summary>
internal sealed class PicturesSheet : ISheet
{
    public void Write()
    {
        DeclareRest(ZoneArchetype.CharacterToolType, Axe, Basket, Hammer, Saw, Scythe, Trowel);
        DeclareRest(ZoneArchetype.CharacterActionType, Chopping, Cutting, Digging, Hammering, Mining, Picking);
        DeclareRest(ZoneArchetype.IconType,
            Apples, BlueBerries, RedBerries, Dough, Fire, Ice, IronBar, DynamiteRegular, CreateIcon, Icon_Task, MultiProduction,
            StageMilestoneStarRatingStar, Treasure_ChestA1, VideoAd, Gift, WeeklyProgressPoints);
    }

    /// <summary>Passes over those that another sheet has given a part in the game.</summary>
    private static void DeclareRest(ZoneArchetype archetype, params Key[] keys) => Draft.Current.Later(
        Phase.Templates, () => Declare(keys.Where(key => !Draft.Registry.ContainsKey((int)key)), archetype));
}
