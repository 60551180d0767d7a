using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public class LarkfieldTests
{
    [Fact]
    public void A_new_player_has_house_hens_field_ruins_and_brambles_in_sight()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Picture("larkfield");

            Assert.All([House, Chicken, FarmPlot, Sawmill, PGB_Feedmill, NewKeys.Bramble], type =>
                Assert.Contains(player.EntitiesOf(type), id => IsInSight(player.PlaceOf(player.ObjectOf(id).Transform.Position))));
            Assert.Empty(player.EntitiesOf(PGB_SawMill));
        }

        static bool IsInSight(Vector2 pixel) => Vector2.Clamp(pixel, Vector2.Zero, Window.Size) == pixel;
    }

    [Fact]
    public void The_story_and_the_levels_open_the_whole_farm()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "MendWindmill", Level = Economy.LastLevel });

        static IEnumerator Script(Player player)
        {
            foreach (var type in (Key[])[PGB_Feedmill, PGB_SawMill, PGB_Bakery, PGB_Tailor, NewKeys.Pigsty, Bakery])
            {
                yield return player.LookAt(player.ObjectOf(Assert.Single(player.EntitiesOf(type))).Transform.Position);
                yield return player.Picture($"larkfield-{DesignIds.NameOf(type)}");
            }
        }
    }
}
