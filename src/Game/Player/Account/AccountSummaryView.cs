/*
 * Writes the values passed to Show into three labels, the level through a translated text and both
 * currencies as plain digits without group separators, whatever the device's culture.
 */
using System.Globalization;

namespace Pallmere.Game.Player;

public sealed class AccountSummaryView : Component
{
    [UiRef] public Label PlayerLevel = null!;
    [UiRef] public Label SoftCurrency = null!;
    [UiRef] public Label HardCurrency = null!;

    public void Show(int level, int coins, int diamonds)
    {
        PlayerLevel.Text = Loca.GetText("ui.account.level", level);
        SoftCurrency.Text = coins.ToString(CultureInfo.InvariantCulture);
        HardCurrency.Text = diamonds.ToString(CultureInfo.InvariantCulture);
    }
}
