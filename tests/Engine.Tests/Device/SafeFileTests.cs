/*
 * Checks that a saved file survives broken writes, damage, loss and other programs. SafeFile
 * writes beside the file and then swaps, keeping the former version as a backup, which Read falls
 * back on. Most tests therefore write twice, so that the file holds the second text and its backup
 * the first. Read plays the part of a parser, for which a text that starts with # is damaged.
 */
namespace Pallmere.Engine.Tests.Device;

public sealed class SafeFileTests : IDisposable
{
    /// <summary>
    /// xUnit creates an instance of the class for each test, so each has its own folder.
    /// </summary>
    private readonly TestFolder _folder = new();

    private string Save => _folder.File("saves/game.txt");

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_write_that_breaks_off_leaves_the_old_file()
    {
        SafeFile.WriteText(Save, "old");
        // The exception reaches the caller, and the byte already written must not show up in the
        // file.
        Assert.Throws<InvalidOperationException>(() => SafeFile.Write(Save, stream =>
        {
            stream.WriteByte(1);
            throw new InvalidOperationException();
        }));
        Assert.Equal("old", Read());
    }

    [Fact]
    public void Neither_the_file_nor_its_backup_is_overwritten_in_place()
    {
        SafeFile.WriteText(Save, "first");
        SafeFile.WriteText(Save, "second");
        // A reader keeps the file that it has opened, so it would notice if that file were overwritten.
        using var file = OpenShared(Save);
        using var backup = OpenShared(Save + ".backup");
        SafeFile.WriteText(Save, "third");

        Assert.Equal(("second", "first"), (file.ReadToEnd(), backup.ReadToEnd()));
        Assert.Equal(("third", "second"), (Read(), File.ReadAllText(Save + ".backup")));

        // Sharing for deletion lets the file be renamed or replaced on Windows while the reader
        // holds it.
        static StreamReader OpenShared(string path) =>
            new(File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
    }

    /// <summary>
    /// A lock of 100 ms is waited out. One of five seconds outlasts the patience of the write,
    /// which then fails and leaves the old text.
    /// </summary>
    [Theory]
    [InlineData(100, "second")]
    [InlineData(5000, "first")]
    public void A_write_waits_a_moment_for_another_program_to_close_the_file(int milliseconds, string expected)
    {
        SafeFile.WriteText(Save, "first");
        var held = File.Open(Save, FileMode.Open, FileAccess.Read, FileShare.None);
        using var release = new Timer(_ => held.Dispose(), null, milliseconds, Timeout.Infinite);
        var fault = Record.Exception(() => SafeFile.WriteText(Save, "second"));
        // Ends the lock in the long case, as the file could not be read below otherwise. Disposing
        // it twice does no harm.
        held.Dispose();

        Assert.Equal(expected, Read());
        if (fault != null)
            Assert.Equal((true, false), (SafeFile.IsHeld(fault), SafeFile.IsDenied(fault)));
    }

    [Fact]
    public void A_damaged_file_is_set_aside_and_its_backup_serves_from_then_on()
    {
        SafeFile.WriteText(Save, "first");
        SafeFile.WriteText(Save, "second");
        File.WriteAllText(Save, "#damaged");

        Assert.Equal("first", Read());
        // The first read has put the backup in the file's place, so this one finds a sound file
        // and sets nothing aside.
        Assert.Equal("first", Read());
        Assert.Equal("#damaged", File.ReadAllText(Save + ".damaged1"));

        SafeFile.WriteText(Save, "third");
        File.WriteAllText(Save, "#damaged again");
        // The restored first text became the backup when the third was written, so it is what
        // comes back. The number in the name rises, so the earlier damaged file is kept.
        Assert.Equal("first", Read());
        Assert.Equal("#damaged again", File.ReadAllText(Save + ".damaged2"));
    }

    [Fact]
    public void A_backup_that_can_not_be_restored_yet_is_read_all_the_same()
    {
        SafeFile.WriteText(Save, "first");
        SafeFile.WriteText(Save, "second");
        File.WriteAllText(Save, "#damaged");

        // Blocks the name that restoring has to write to. The text must still be returned, even
        // though the file can not be repaired yet.
        var obstacle = Directory.CreateDirectory(Save + ".new");
        Assert.Equal("first", Read());
        obstacle.Delete();
        Assert.Equal("first", Read());
    }

    [Fact]
    public void The_backup_serves_for_a_file_that_is_gone()
    {
        SafeFile.WriteText(Save, "first");
        SafeFile.WriteText(Save, "second");
        File.Delete(Save);

        Assert.True(SafeFile.Exists(Save));
        Assert.Equal("first", Read());
        // Reading has also written the file anew, not just returned the backup's text.
        Assert.Equal("first", File.ReadAllText(Save));
    }

    [Fact]
    public void What_is_set_aside_or_copied_is_never_overwritten()
    {
        SafeFile.WriteText(Save, "first");
        SafeFile.WriteText(Save, "second");
        // KeepCopy leaves the file where it is and takes the number 1. SetAside then moves both
        // the file and its backup away under the number 2, which is why nothing exists afterwards.
        SafeFile.KeepCopy(Save);
        Assert.Equal("second", Read());

        SafeFile.SetAside(Save);
        Assert.False(SafeFile.Exists(Save));
        Assert.Equal(
            ["second", "second", "first"],
            new[] { ".kept1", ".kept2", ".kept2.backup" }.Select(name => File.ReadAllText(Save + name)));
    }

    [Fact]
    public void Nothing_readable_gives_nothing_and_deletes_nothing()
    {
        Assert.Null(Read());
        SafeFile.WriteText(Save, "#damaged");
        // There is no backup after a single write, so the result is null, but the damaged text is
        // kept under another name.
        Assert.Null(Read());
        Assert.True(File.Exists(Save + ".damaged1"));
    }

    [Fact]
    public void A_deleted_file_does_not_come_back()
    {
        SafeFile.WriteText(Save, "first");
        SafeFile.WriteText(Save, "second");
        // The backup has to go as well, or the next read would restore the first text from it.
        SafeFile.Delete(Save);
        Assert.Null(Read());
    }

    /// <summary>
    /// The FormatException is how the reading callback tells SafeFile that the contents are
    /// damaged.
    /// </summary>
    private string? Read() => SafeFile.Read(Save, stream =>
    {
        var text = new StreamReader(stream).ReadToEnd();
        return text.StartsWith('#') ? throw new FormatException(text) : text;
    });
}
