/*
 * Tests what Device keeps on disk between runs and how DataFolder claims a folder for one program.
 * Each KilnHost stands for one run, and disposing it ends that run before the next opens the same
 * file. Every test works in a temporary folder of its own, which Dispose deletes.
 */
namespace Kiln.Tests;

public sealed class DeviceStateTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("device").FullName;

    /// <summary>
    /// Hides System.IO.File within this class, hence the full name where a file is written.
    /// </summary>
    string File => Path.Combine(folder, "device.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_next_run_begins_where_this_one_ends()
    {
        string token;
        using (new KilnHost())
        {
            Device.OpenState(File);
            DeviceLocation.Walker.MoveTo(-33.9, 18.4);
            token = PushMessages.Token;
        }
        using (new KilnHost())
        {
            Device.OpenState(File);
            Assert.Equal((-33.9, 18.4), (DeviceLocation.Last.Latitude, DeviceLocation.Last.Longitude));
            Assert.Equal(token, PushMessages.Token);
        }
    }

    [Fact]
    public void A_damaged_file_costs_the_position_and_nothing_else()
    {
        System.IO.File.WriteAllText(File, "{\"Latitude\":");
        using var host = new KilnHost();
        Device.OpenState(File);
        // The broken JSON must not throw; the position falls back to one whose latitude isn't 0.
        Assert.NotEqual(0, DeviceLocation.Last.Latitude);
        Assert.NotEmpty(PushMessages.Token);
    }

    [Fact]
    public void A_data_folder_belongs_to_one_program_at_a_time()
    {
        Assert.True(DataFolder.TryUse(folder));
        using (var other = new FileStreamHolder(DataFolder.File("running"))) Assert.False(other.Has);
        DataFolder.Release();
        using (var other = new FileStreamHolder(Path.Combine(folder, "running"))) Assert.True(other.Has);
    }

    sealed class FileStreamHolder : IDisposable
    {
        readonly FileStream? stream;

        public FileStreamHolder(string path)
        {
            try
            {
                // FileShare.None makes this fail while another handle holds the file, and
                // OpenOrCreate lets a deleted one count as free.
                stream = new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                // Held by somebody else.
            }
        }

        public bool Has => stream != null;

        public void Dispose() => stream?.Dispose();
    }
}
