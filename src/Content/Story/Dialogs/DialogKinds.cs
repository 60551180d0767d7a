/*
 * Builds the state chart that answers a click on Wilma. Two nested choices test first whether the
 * last picture was marked as shown, which the evening scene of the feast does, and then whether
 * her greeting was. A click opens the greeting dialog only if neither was shown. The two other
 * branches lead to a remark.
 */
using Pallmere.Design;

namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>
    /// Wilma, who introduces herself at the first click and makes a remark at each further one. After the story she needs no introduction.
    /// </summary>
    public static BaseStateChart Guide(WorldObjectComponent subject) => Stroller(subject, new EntityExistsChoiceStateChart
    {
        Exists = Clicked(new NpcDialogShownChoiceStateChart
        {
            Dialog = NewKeys.LastScene,
            Unknown = new NpcDialogShownChoiceStateChart
            {
                Dialog = NewKeys.WilmaGreets,
                Unknown = new ShowNpcDialogStateChart
                {
                    Npc = subject.ZoneType, Dialogs = [NewKeys.WilmaGreets, NewKeys.WilmaExplains],
                    DialogScreen = HudViews.Stage.DialogScreenViewType,
                },
                Shown = Remark(),
            },
            Shown = Remark(),
        }),
    });

    /// <summary>
    /// Creates a new chart on each call, so the two branches in Guide don't share an instance.
    /// </summary>
    private static ShowTextBlimpStateChart Remark() => new()
    {
        DefaultText = "NpcDialogs.Wilma.remark1",
        RandomText = ["NpcDialogs.Wilma.remark2", "NpcDialogs.Wilma.remark3", "NpcDialogs.Wilma.remark4", "NpcDialogs.Wilma.remark5"],
        TextFloatingTime = 3,
        TextSpawnPosition = SpawnPositions.WorldSpacePosition,
        DiscardDuplicates = true,
        TextShownStateChart = new EmptyStateChart { BlockForever = false },
    };
}
