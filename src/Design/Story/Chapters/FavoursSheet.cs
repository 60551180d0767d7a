/*
 * Builds a single chain of quests on the Home stage. The local function Favour ties each new quest
 * to the one before it through the variable last, beginning with Bread, so the order of the calls
 * is the order of play. Calls chained to its result add what differs, such as gifts, talk or a
 * further quest to wait for.
 */
namespace Pallmere.Design;

/// <summary>
/// Side quests, each of which introduces something that a level has unlocked. They follow one another, so that only one is active besides
/// the two of the story, and the story doesn't depend on them.
/// </summary>
internal sealed class FavoursSheet : ISheet
{
    public void Write()
    {
        var home = StageNamed("Home");
        var fen = StageNamed("ReedlightFen");
        var last = home["Bread"];

        Favour("Kindling", level: 4, Odile, Pay(2, DryTwigs), Pay(2, WoodLogs), Collect(3, Grass, isSkippable: true)).EitherGoal()
            .Gives(10 * Energy).Talk([Odile, Clerk, Odile], [Odile]);
        Favour("Peas", level: 5, Wilma, Collect(4, Peas)).After(home["MendWindmill"]).Talk([Wilma], []);
        Favour("Fence", level: 5, Jory, Build(1, Deco_Fence)).After(home["Corn"]).Talk([Jory], [Jory]);
        Favour("Regrow", level: 6, Anton, Build(1, ResourceFactory)).Talk([Anton], []);
        Favour("Well", level: 7, Wilma, Build(1, AP_WaterWell), Collect(1, Water)).Talk([Wilma], []);
        Favour("Tea", level: 7, Odile, Build(1, SweetShop), Do(10, QuestActionConvertItem, SweetShop))
            .Gives(1 * DryIce)
            .Talk([Odile], [Wilma]);
        Favour("Butter", level: 8, Jory, Collect(1, Butter)).Talk([Jory], []);
        Favour("Cards", level: 8, Wilma, Do(1, QuestActionOpenGachaPack, icon: NpcGachaPackDailyFree)).Talk([Wilma], [Wilma]);
        Favour("Freight", level: 10, Wilma, Do(1, QuestActionBoatLoadCrate, icon: BoatSignboard)).Gives(1 * Whistle).Talk([Wilma], []);
        Favour("Bargain", level: 11, Wilma, Do(1, QuestActionMerchantPurchase, icon: Key.GiftMerchant)).Talk([Wilma, Wilma], [Wilma]);
        Favour("Cheese", level: 11, Jory, Collect(1, Cheese)).Talk([Jory], [Jory]);
        Favour("Tiles", level: 12, Nesta, Collect(2, Tiles)).Talk([Nesta], []);
        // The wait for Weir holds back the later favours as well, since Plums and then SawBench
        // follow this one.
        Favour("Tomatoes", level: 14, Ilo, Collect(4, Tomatoes)).After(fen["Weir"]).Talk([Ilo], [Ilo]);
        // Salvage gives 6 LP_PlumTree_Fragments, so the player has received them before being
        // asked to build an LP_PlumTree.
        Favour("Plums", level: 14, Wilma, Build(1, LP_PlumTree)).After(fen["Salvage"]).Talk([Wilma, Wilma], []);
        Favour("SawBench", level: 19, Anton, Build(1, SawmillSmall)).Talk([Anton], [Anton]);

        // The level is both the condition and the measure of the pay. As a favour waits for the
        // previous one, a level below that of its predecessor would delay nothing.
        QuestDraft Favour(string name, int level, Key asker, params Goal[] goals)
        {
            var quest = home.Quest(name, goals).After(last).AtLevel(level).By(asker).Pays(level);
            last = quest;
            return quest;
        }
    }
}
