using Pallmere.Design;

namespace Pallmere.Content.MergeBoard;

internal static class MergeBoardContent
{
    public static void AddTo(ContentBuilder content)
    {
        foreach (var chain in Chains.All)
        {
            foreach (var item in chain.Items)
                AddIcon(item.Key, item.Name);
        }

        AddIcon(Key.MergeTwoTestBoard, "workbench");
        AddIcon(Key.WeeklyProgressPoints, "medal");

        foreach (var (number, (key, isFemale)) in Cast.Passengers.Index())
        {
            content.Objects.Add(
                key, () => CharacterViews.Human(Humans.Person(Villagers.Passenger(number, isFemale), content.Sounds.Effects)));
        }

        content.Services.MergeAlbum = new MergeAlbum
        {
            Tabs =
            [
                [
                    Row("tools", Chains.Tools), Row("lights", Chains.Lights), Row("crockery", Chains.Crockery),
                    Row("flowers", Chains.Flowers),
                    Row("needlework", Chains.Needlework),
                ],
                [
                    Row("drawers", Chains.Drawer), Row("hampers", Chains.Hamper), Row("pots", Chains.Pot),
                    Row("baskets", Chains.SewingBasket),
                    Row("coins", Chains.Coins), Row("energy", Chains.Sparks), Row("diamonds", Chains.Diamonds),
                    Row("parcels", Chains.BoxKey),
                ],
            ],
        };

        void AddIcon(Key key, string icon) => content.Assets.Add(AssetCategory.Icon, key, () => Icons.Find(icon)!);
    }

    private static MergeAlbum.Row Row(string name, Chain chain) => new($"ui.merge.album.{name}", chain[1]);
}
