namespace Pallmere.Play.Tests;

public sealed class CharacterNameTests
{
    [Fact]
    public void Only_a_valid_name_can_be_confirmed()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Ask(nameof(CharacterNameView));
            var screen = player.Screen<CharacterNameView>();
            foreach (var (typed, isValid, left) in new[] { ("Ada", false, "17"), ("Jö7n", true, "16"), ("Ada Lee", false, "13"), (new string('a', 21), true, "0") })
            {
                screen.NameInput.SelectAll();
                player.Robot.Type(typed);
                yield return player.Wait(0.2f);
                Assert.Equal((typed, isValid, left), (typed, screen.Confirm.Interactable, screen.CharactersLeft.Text));
            }

            screen.NameInput.SelectAll();
            player.Robot.Type("Ada");
            yield return player.Wait(0.2f);
            var notices = player.Listen<ShowNotificationTextEvent>();
            yield return player.Click(screen.Confirm.SceneObject);
            yield return player.Wait(0.4f);
            yield return player.Picture("name-refused");
            Assert.Equal("The ledger can't take this name yet.", Assert.Single(notices).Text);

            player.Robot.Type("lind");
            yield return player.Wait(0.2f);
            Assert.Equal("Adalind", screen.NameInput.Text);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_refused_name_keeps_the_screen_and_any_other_failure_closes_it(bool isRefused)
    {
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            yield return player.Ask(nameof(CharacterNameView));
            var screen = player.Screen<CharacterNameView>();
            var fail = default(Action<PallmereErrorCode>);
            screen.ServerRequestService = Bent.Of(screen.ServerRequestService, (nameof(IServerRequestService.Request), Hold));
            player.Robot.Type("Marlowe");
            var notices = player.Listen<ShowNotificationTextEvent>();
            yield return player.Click<CharacterNameView>(nameof(screen.Confirm));
            yield return player.Wait(0.6f);
            yield return player.Click(screen.Confirm.SceneObject);
            yield return player.Wait(0.2f);
            Assert.Empty(notices);
            fail!(isRefused ? PallmereErrorCode.ACCOUNT_NICKNAME_BLACKLISTED : PallmereErrorCode.NOT_SENT);
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.Wait(1);
            Assert.Equal(isRefused, player.IsOpen<CharacterNameView>());

            object? Hold(object?[] call)
            {
                fail = (Action<PallmereErrorCode>)call[2]!;
                return null;
            }
        }
    }
}
