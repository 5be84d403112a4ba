using System.Text;
using Xunit;

public class CodecTests
{
    [Fact]
    public void CipherFrameOfTheFightServer()
    {
        Assert.Equal("7d793037a0760186574b0282f2f435e7", MD5.GetMD5("world"));
        byte[] empty = AES.AESEncrypt([], "k", "v");
        Assert.Equal(16, empty.Length);
        foreach (int length in new[] { 0, 1, 15, 16, 17, 1000 })
        {
            byte[] plain = Enumerable.Range(0, length).Select(i => (byte)i).ToArray();
            Assert.Equal(plain, AES.AESDecrypt(AES.AESEncrypt(plain, "a key of 20 letters.", "é"), "a key of 20 lett", "é"));
        }
        Assert.ThrowsAny<System.Security.Cryptography.CryptographicException>(() => AES.AESDecrypt(new byte[15], "k", "v"));
        Assert.Equal([0xC3, 0xA9, 0, 0], AES.GetByte("é", 4));
    }

    [Fact]
    public void ScramblerWalksOverTheKeyAndBack()
    {
        byte[] key = Enumerable.Range(0, 11).Select(i => (byte)i).ToArray();
        byte[] bytes = new byte[22];
        MyStream.Transform(bytes, key);
        Assert.Equal([10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 9], bytes);
    }

    [Fact]
    public void ScrambledFilesReadBack()
    {
        string file = Path.GetTempFileName();
        byte[] text = Encoding.UTF8.GetBytes("""{"1":{"name":"duel"}}""");
        using (var stream = new MyStream(file, FileMode.Create)) stream.Write(text.ToArray(), 0, text.Length);
        Assert.NotEqual(text, File.ReadAllBytes(file));
        Assert.Equal(text, MyStream.Decryption(File.ReadAllBytes(file)));
        byte[] read = new byte[text.Length];
        using (var stream = new MyStream(file, FileMode.Open)) Assert.Equal(text.Length, stream.Read(read, 0, read.Length));
        Assert.Equal(text, read);
        File.Delete(file);
    }
}
