/*
 * Holds the strings that name display points, by which campaign content is looked up; as constants
 * they are compiled into the code that uses them, so changing one requires rebuilding that code.
 */
namespace Pallmere.Game.Shop;

public static class CrmDisplayPointsConstants
{
    public const string None = "none";
    public const string Login = "login";
    public const string Home = "home";
    public const string UIClosedHome = "ui_closed_home";
    public const string RiftStage = "rift_stage";
    public const string ChapterStage = "chapter_stage";
    public const string MultiStageEventStage = "multi_stage_event_stage";
    public const string HomeOrChapterStageLowEnergy = "home_or_chapter_stage_low_energy";
    public const string HomeChapterMazeTsmStageLowEnergy = "home_chapter_maze_tsm_stage_low_energy";
}
