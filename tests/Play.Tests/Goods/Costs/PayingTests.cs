/*
 * Checks how the deduction service settles a payment: at once, with diamonds, through a pop-up, or
 * not at all. Pay sends a request and returns a list to which the callbacks add their answers,
 * perhaps much later, so an empty list means that no callback has come yet and the same list is
 * read again after the player has acted. Buy presses the diamond button in the pop-up for missing
 * goods. The callbacks only note the answer and take nothing from the stock, so one stock serves
 * several payments.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class PayingTests
{
    [Fact]
    public void A_payment_takes_the_road_that_the_stock_allows()
    {
        Player.Play(Script, new PlaySetup { Level = 4 });

        static IEnumerator Script(Player player)
        {
            // Without this, spending diamonds would first ask for confirmation, and the answers
            // below would not be there right after the call. The question itself is tested in the
            // last test.
            player.Services.SettingsService.EnablePremiumConfirmation(false);
            var notices = player.Listen<ShowNotificationTextEvent>();
            var diamonds = player.AmountOf(HardCurrency);
            player.Give(Wheat, 3);
            Assert.Equal(["paid"], Pay(player, []));
            Assert.Equal(["paid"], Pay(player, [new(Wheat, 3)]));
            Assert.Equal(["paid"], Pay(player, [new(HardCurrency, diamonds)]));
            // Two of the five wheat are missing, but with the screen skipped the diamonds fill the
            // gap without a question.
            Assert.Equal(
                ["paid with diamonds"], Pay(player, [new(Wheat, 5)], static data => data with { SkipMissingResourcesScreen = true }));
            // The stock would cover this cost, yet with this process id no callback is called and
            // no notice appears.
            Assert.Empty(Pay(player, [new(Wheat, 3)], static data => data with { ProcessId = new ProcessId(987654) }));
            Assert.Empty(notices);
            // One diamond more than the player owns can't be made up for, so the payment ends at
            // once with a single notice.
            Assert.Equal(["aborted"], Pay(player, [new(HardCurrency, diamonds + 1)]));
            Assert.Single(notices);

            var answers = Pay(player, [new(Wheat, 7), new(Eggs, 2)]);
            yield return player.UntilOpen<MissingResourcesPopUp>();
            yield return player.Wait(2.5f);
            yield return player.Picture("missing-resources");
            // The pop-up shows what is missing, not what is asked for: 7 wheat less the 3 in stock
            // is 4, and 2 eggs less none is 2. The texts are sorted because their order in the
            // window does not matter here.
            Assert.Equal(["2", "4"], Player.TextsOf(player.Screen<MissingResourcesPopUp>().ContentAnchor).Order());
            yield return Buy(player);
            yield return player.UntilClosed<MissingResourcesPopUp>();
            Assert.Equal(["paid with diamonds"], answers);
            Assert.False(player.IsOpen<HudHorizontalCurrenciesView>());

            // Bread lacks its building rather than just stock, so another pop-up opens. Its button
            // reports twice, first that it leads to the building and then that the payment is
            // aborted.
            answers = Pay(player, [new(Pallmere.Design.NewKeys.Bread, 1)]);
            yield return player.UntilOpen<MissingBuildingPopUp>();
            yield return player.Wait(0.5f);
            yield return player.Picture("missing-building");
            yield return player.Click<MissingBuildingPopUp>("ShowMeButton");
            Assert.Equal(["led to the building", "aborted"], answers);
        }
    }

    [Fact]
    public void Without_diamonds_a_notice_floats_up_and_the_payment_ends()
    {
        // The diamonds are removed from the new game itself, so the purchase below has nothing to
        // draw on.
        Player.Play(Script, new PlaySetup { NewGame = static game => game.Player.HardCurrency = 0 });

        static IEnumerator Script(Player player)
        {
            var answers = Pay(player, [new(Wheat, 5)]);
            yield return Buy(player);
            yield return player.Wait(0.5f);
            yield return player.Picture("no-diamonds");
            Assert.Equal(["aborted"], answers);
            Assert.False(player.IsOpen<MissingResourcesPopUp>());
            Assert.Equal([Loca.GetText("notEnoughHardCurrency")], Player.TextsOf(player.Screen<TextUserFeedbackView>()));
            // The notice must go by itself, within 3 seconds counting the wait above.
            yield return player.Wait(2.5f);
            Assert.Empty(Player.TextsOf(player.Screen<TextUserFeedbackView>()));
        }
    }

    [Fact]
    public void Escape_takes_back_one_question_at_a_time_and_a_time_out_ends_the_wait()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var answers = Pay(player, [new(Wheat, 5)]);
            yield return Buy(player);
            yield return player.UntilOpen<ButtonConfirmView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("confirm-diamonds");
            // Escape may close only the question. The pop-up beneath it stays open and the payment
            // undecided, which the code below relies on when it reads the button's place.
            player.Robot.Hit(KeyCode.Escape);
            yield return player.UntilClosed<ButtonConfirmView>();
            Assert.Empty(answers);
            var price = Player.PlaceOf(player.Screen<MissingResourcesPopUp>().BuyPremiumButton.PremiumButton.SceneObject);
            // The second click falls on the spot where the question has just appeared. Neither
            // pause may let it count as a confirmation, or diamonds would be spent by a hasty
            // click.
            foreach (var pause in (double[])[0.45, 0.3])
            {
                yield return player.Click(price, times: 2, pause);
                Assert.Empty(answers);
                player.Robot.Hit(KeyCode.Escape);
                yield return player.UntilClosed<ButtonConfirmView>();
                yield return player.Wait(0.5f);
            }

            yield return player.Click(price, times: 2, Pace.DoubleClick);
            Assert.Empty(answers);
            yield return player.Click<ButtonConfirmView>("ConfirmButton");
            Assert.Equal(["paid with diamonds"], answers);
            yield return player.Wait(0.5f);

            // The question is shown in the middle if the button that was clicked has disappeared.
            answers = Pay(player, [new(HardCurrency, 7)]);
            yield return player.UntilOpen<ButtonConfirmView>();
            yield return player.Wait(0.7f);
            yield return player.Picture("confirm-in-the-middle");
            Assert.Contains("7", Player.TextsOf(player.Screen<ButtonConfirmView>()));
            yield return player.Click(Window.Size / 2);
            Assert.Equal(["paid"], answers);
            yield return player.Wait(0.5f);

            answers = Pay(player, [new(Wheat, 5)]);
            yield return player.Wait(0.5f);
            // Escape on the pop-up aborts the payment and must be used up by that, without also
            // opening the question about leaving the game.
            player.Robot.Hit(KeyCode.Escape);
            yield return player.Wait(0.5f);
            Assert.Equal(["aborted"], answers);
            Assert.False(player.IsOpen<ExitGameView>());

            // The limit lies 2 seconds ahead: after 1 second there is no answer yet, after 3 the
            // payment is aborted and its pop-up closed.
            answers = Pay(player, [new(Wheat, 5)], static data => data with { TimeOut = Time.UtcNow.AddSeconds(2) });
            yield return player.Wait(1);
            Assert.Empty(answers);
            yield return player.Wait(2);
            Assert.Equal(["aborted"], answers);
            Assert.False(player.IsOpen<MissingResourcesPopUp>());
        }
    }

    /// <summary>
    /// Returns right after the click, without waiting for the pop-up to close, since a confirmation
    /// may come next.
    /// </summary>
    private static IEnumerator Buy(Player player)
    {
        yield return player.UntilOpen<MissingResourcesPopUp>();
        yield return player.Click(player.Screen<MissingResourcesPopUp>().BuyPremiumButton.PremiumButton);
    }

    /// <summary>
    /// Sends the costs to the service and returns the live list of answers. Through change, a test
    /// can alter the finished request, for instance to add a time limit, and null leaves it as it
    /// is.
    /// </summary>
    private static List<string> Pay(
        Player player, ZoneIntData[] costs, Func<ItemDeductionService.DeductionData, ItemDeductionService.DeductionData>? change = null)
    {
        var answers = new List<string>();
        var data = new ItemDeductionService.DeductionData
        {
            Costs = costs,
            OnPlayerExecuteDeductionAction = withDiamonds => answers.Add(withDiamonds ? "paid with diamonds" : "paid"),
            OnPlayerAbortDeductionAction = () => answers.Add("aborted"),
            OnPlayerMissingBuildingAction = () => answers.Add("led to the building"),
        };
        player.Services.ItemDeductionService.Deduct(change?.Invoke(data) ?? data);
        return answers;
    }
}
